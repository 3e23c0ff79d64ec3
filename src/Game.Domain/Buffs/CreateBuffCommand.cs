using Engine.Hosting;

namespace Game.Domain.Buffs;

/// <summary>Puts a buff on a hero or an enemy. The answer is its guid, or nothing for a buff that does not exist.</summary>
public readonly record struct CreateBuffCommand(string BuffKey, string? OwnerGuid, string TargetGuid, int InitialStacks) : ICommand<string?>;

sealed class CreateBuffCommandHandler(LookupCollection<BuffDef> defs, GameData gameData)
    : ICommandHandler<CreateBuffCommand, string?>, INonLoggedCommandHandler
{
    public string? Execute(CommandContext context, CreateBuffCommand command)
    {
        if (!defs.TryGet(command.BuffKey, out var def))
        {
            Log.Error("No buff with key - " + command.BuffKey);
            return null;
        }
        var buff = gameData.AliveBuffs.Lookup.Create($"Buff_{def.key}_{Guid.NewGuid()}");
        buff.Key.Value = def.key;
        buff.TargetGuid.Value = command.TargetGuid;
        buff.OwnerGuid.Value = command.OwnerGuid;
        buff.Stacks.Value = command.InitialStacks;
        return buff.Guid;
    }
}
