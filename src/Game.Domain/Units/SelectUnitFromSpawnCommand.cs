/*
 * Resolves a key to the key of a kind: a kind's own key comes back unchanged, and a group's key
 * gives a random one of its kinds.
 */
using Engine.Hosting;

namespace Game.Domain.Units;

/// <summary>Draws a kind of enemy from a group. The key of a kind stands for itself.</summary>
public readonly record struct SelectUnitFromSpawnCommand(string SpawnKey) : ICommand<string>;

sealed class SelectUnitFromSpawnCommandHandler(UnitSpawnsModel spawns, UnitsModel units) : ICommandHandler<SelectUnitFromSpawnCommand, string>
{
    public string Execute(CommandContext context, SelectUnitFromSpawnCommand command)
    {
        if (units.TryGet(command.SpawnKey, out _))
            return command.SpawnKey;

        // An unknown group and a group without kinds are both logged and fall through to the
        // default unit, so the caller gets a key in either case.
        if (!spawns.TryGet(command.SpawnKey, out _))
            Log.Error($"No spawn with key - {command.SpawnKey}");
        else if (units.FindBySpawn(command.SpawnKey) is { Count: > 0 } kinds)
            return kinds[RandomUtils.Source.Next(kinds.Count)].Key;
        else
            Log.Info($"Unit for spawn - {command.SpawnKey} not found");
        return CoreConstants.Units.DESERT_UNIT;
    }
}
