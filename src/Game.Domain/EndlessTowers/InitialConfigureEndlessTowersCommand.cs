using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.EndlessTowers;

/// Makes the records of all towers and puts a new player on the first floor.
public readonly record struct InitialConfigureEndlessTowersCommand : ICommand;

sealed class InitialConfigureEndlessTowersCommandHandler(LookupCollection<EndlessTowerDef> defs, GameData gameData)
    : ICommandHandler<InitialConfigureEndlessTowersCommand>
{
    public void Execute(CommandContext context, InitialConfigureEndlessTowersCommand command)
    {
        var towers = gameData.EndlessTowers;
        if (towers.Level.Value < 1)
            towers.Level.Value = 1;
        foreach (var def in defs.Items)
            towers.EndlessTowerByKey.GetOrCreate(def.key, out _);
    }
}
