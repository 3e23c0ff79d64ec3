/*
 * Raises the shared floor and then brings the game properties up to date.
 */
using Velmora.GameProperties;

namespace Game.Domain.EndlessTowers;

/// <summary>The player climbs a number of floors.</summary>
public readonly record struct MoveNextEndlessTowerCommand(int Increment) : ICommand;

sealed class MoveNextEndlessTowerCommandHandler(GameData gameData) : ICommandHandler<MoveNextEndlessTowerCommand>
{
    public void Execute(CommandContext context, MoveNextEndlessTowerCommand command)
    {
        // The floor must change before the sync, or the sync would run with the old one. From
        // floor 9, an increment of 2 leads to 11.
        gameData.EndlessTowers.Level.Value += command.Increment;
        context.Execute(new SyncGamePropertiesCommand());
    }
}
