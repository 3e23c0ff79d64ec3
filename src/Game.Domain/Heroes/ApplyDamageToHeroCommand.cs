using Game.Domain.Locations;
using Game.Domain.Weapons;

namespace Game.Domain.Heroes;

/// <summary>Damages a hero. While the hero is in cover and the barricade stands, the barricade takes the damage.</summary>
public readonly record struct ApplyDamageToHeroCommand(string Guid, BigDouble Damage, bool IsCovered) : ICommand;

sealed class ApplyDamageToHeroCommandHandler(HeroesModel heroes, LocationsModel locations) : ICommandHandler<ApplyDamageToHeroCommand>, INonLoggedCommandHandler
{
    // A hit damages only one thing: what is too much for the barricade or the force field is lost.
    public void Execute(CommandContext context, ApplyDamageToHeroCommand command)
    {
        if (!heroes.TryGetByGuid(command.Guid, out var hero) || locations.Current is { IsSpecialOrder: true, IsTimerEnded: true })
            return;

        if (command.IsCovered && !hero.IsBarricadeDestroyed)
            hero.Data.BarricadeCurrentHealth.Value = Reduce(hero.BarricadeCurrentHealth, command.Damage, hero.BarricadeMaxHealth);
        else if (hero.CurrentForceField > 0)
            hero.Data.CurrentForceField.Value = Reduce(hero.CurrentForceField, hero.WithDefence(command.Damage), hero.MaxHealth);
        else
            hero.CurrentHealth = Reduce(hero.CurrentHealth, hero.WithDefence(command.Damage), hero.MaxHealth);
    }

    static BigDouble Reduce(BigDouble health, BigDouble damage, BigDouble maxHealth) => BigDouble.Min(BigDouble.Max(health - damage, 0), maxHealth);
}
