namespace Game.Domain.Heroes;

/// <summary>Takes all of a hero's energy, after their ability was used.</summary>
public readonly record struct SpendEnergyHeroCommand(string HeroGuid) : ICommand;

sealed class SpendEnergyHeroCommandHandler(HeroesModel heroes) : ICommandHandler<SpendEnergyHeroCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, SpendEnergyHeroCommand command)
    {
        if (heroes.TryGetByGuid(command.HeroGuid, out var hero))
            hero.Data.CurrentEnergy.Value = 0;
    }
}
