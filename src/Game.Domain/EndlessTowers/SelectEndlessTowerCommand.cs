/*
 * Picks one unlocked tower at random and marks it in its saved record.
 */
namespace Game.Domain.EndlessTowers;

/// <summary>Draws the tower of the next climb, unless there is one.</summary>
public readonly record struct SelectEndlessTowerCommand : ICommand;

sealed class SelectEndlessTowerCommandHandler(EndlessTowersModel towers) : ICommandHandler<SelectEndlessTowerCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, SelectEndlessTowerCommand command)
    {
        // Keeps an existing choice, so running the command again doesn't draw another tower.
        if (towers.Current != null || !towers.IsFeatureUnlocked)
            return;
        // With nothing unlocked no tower is marked, Current stays null and a later command can try
        // again.
        var unlocked = towers.Values.Where(static tower => tower.IsUnlocked).ToArray();
        if (unlocked.Length > 0)
            RandomUtils.GetRandomElement(unlocked).Data.IsSelected.Value = true;
    }
}
