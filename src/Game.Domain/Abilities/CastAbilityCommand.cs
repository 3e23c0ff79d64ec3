/*
 * Starts a cast by changing the ability's state: energy is spent where it applies, the cooldown
 * restarts, the cast delay is set and the use is counted. An unknown guid is logged and changes
 * nothing.
 */
using Engine.Hosting;
using Game.Domain.Heroes;

namespace Game.Domain.Abilities;

/// <summary>Begins to cast an ability. One that the hero decides to use takes all of the hero's energy.</summary>
public readonly record struct CastAbilityCommand(string AbilityGuid) : ICommand;

sealed class CastAbilityCommandHandler(HeroesModel heroes, AbilitiesModel abilities) : ICommandHandler<CastAbilityCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, CastAbilityCommand command)
    {
        if (!abilities.TryGetByGuid(command.AbilityGuid, out var ability))
        {
            Log.Error("Invalid skill guid - " + command.AbilityGuid);
            return;
        }
        // If the model returns no hero for the owner key, the cast still goes on, without spending
        // energy.
        if (ability is { IsActivatable: true, IsHeroOwner: true } && heroes.GetByKey(ability.OwnerKey!) is { } hero)
            context.Execute(new SpendEnergyHeroCommand(hero.Guid));
        context.Execute(new ResetAbilityCooldownCommand(ability.Guid));
        ability.CastTime = ability.Cast.castDelay;
        ability.Data.Uses.Value += 1;
    }
}
