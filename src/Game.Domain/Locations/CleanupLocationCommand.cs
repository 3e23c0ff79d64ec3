/*
 * Puts the state that a battle leaves behind back to its starting values: counters and drops of
 * the session, interface flags and the tutorial marks. It goes through all locations and
 * tutorials, so the caller need not say which battle ended.
 */
using Game.Domain.MainMenu;
using Game.Domain.Tutorials;

namespace Game.Domain.Locations;

/// <summary>Resets the locations, the interface and the tutorial after a battle.</summary>
public readonly record struct CleanupLocationCommand : ICommand;

sealed class CleanupLocationCommandHandler(LocationsModel locations, MainMenuStateModel mainMenuState, TutorialsModel tutorials)
    : ICommandHandler<CleanupLocationCommand>
{
    public void Execute(CommandContext context, CleanupLocationCommand command)
    {
        foreach (var location in locations.Values)
        {
            location.CurrentSpawnCount = 0;
            location.CurrentKillCount = 0;
            location.CurrentNormalizedKillCount = 0;
            location.SessionDrops = null;
        }
        mainMenuState.HudIsVisible = true;
        mainMenuState.IsPauseRequested = false;
        // Called only to use up a hero request that is still waiting; the result is not needed.
        mainMenuState.TakeRequestedHero();
        mainMenuState.UnitIntroShown = false;
        foreach (var tutorial in tutorials.Values)
            tutorial.FinishedAtLocation = false;
    }
}
