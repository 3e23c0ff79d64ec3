/*
 * Removes all buff records of the battle from the game data, cancelled ones included.
 */
namespace Game.Domain.Buffs;

/// <summary>The battle is over: all buffs end.</summary>
public readonly record struct CleanupLocationBuffsCommand : ICommand;

sealed class CleanupLocationBuffsCommandHandler(GameData gameData) : ICommandHandler<CleanupLocationBuffsCommand>
{
    public void Execute(CommandContext context, CleanupLocationBuffsCommand command)
    {
        var buffs = gameData.AliveBuffs.Lookup;
        // Walks over a copy, because each pass removes from the collection itself.
        foreach (var buff in buffs.ToArray())
            buffs.Remove(buff);
    }
}
