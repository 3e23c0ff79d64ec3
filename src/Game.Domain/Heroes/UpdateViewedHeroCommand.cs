/*
 * Counts a view and moves the LastViewed flag to the given hero; an unknown guid leaves the former
 * mark in place.
 */
namespace Game.Domain.Heroes;

/// <summary>Marks the hero that the player looks at, and unmarks the one before.</summary>
public readonly record struct UpdateViewedHeroCommand(string HeroGuid) : ICommand;

sealed class UpdateViewedHeroCommandHandler(HeroesModel heroes) : ICommandHandler<UpdateViewedHeroCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, UpdateViewedHeroCommand command)
    {
        if (!heroes.TryGetByGuid(command.HeroGuid, out var viewed))
            return;
        viewed.Data.Views.Value++;
        // Clearing comes before setting, so looking at the same hero twice still ends with its
        // flag on.
        foreach (var hero in heroes.Values)
            if (hero.IsLastViewed)
                hero.Data.LastViewed.Value = false;
        viewed.Data.LastViewed.Value = true;
    }
}
