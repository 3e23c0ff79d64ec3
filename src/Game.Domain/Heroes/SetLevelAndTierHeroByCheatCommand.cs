/*
 * Takes a level and a tier from the last-viewed game properties, applies them to a hero of the
 * squad and then runs the sync command. The slot must allow a level-up, so the player needs the
 * price although nothing is paid.
 */
using Velmora.GameProperties;

namespace Game.Domain.Heroes;

/// <summary>Gives a hero the level and tier that the developer typed in.</summary>
public readonly record struct SetLevelAndTierHeroByCheatCommand(string Guid) : ICommand;

sealed class SetLevelAndTierHeroByCheatCommandHandler(HeroesModel heroes, GamePropertiesModel properties) : ICommandHandler<SetLevelAndTierHeroByCheatCommand>
{
    public void Execute(CommandContext context, SetLevelAndTierHeroByCheatCommand command)
    {
        if (!heroes.TryGetByGuid(command.Guid, out var hero) || hero.Slot is not { } slot || !slot.AllowsLevelUp(reportsShortage: true))
            return;

        context.Execute(new SetHeroLevelCommand(hero.Guid, properties.Get(GameProperties.Ints.LevelLastViewed)));
        // A hero at the top tier keeps it, whatever number was typed in; the level above is set
        // all the same.
        if (!hero.AtMaxTier)
            hero.Data.Tier.Value = properties.Get(GameProperties.Ints.TierLastViewed);
        context.Execute(new SyncGamePropertiesCommand());
    }
}
