namespace Game.Domain.EndlessTowers;

/// <summary>Makes the records of all towers and puts a new player on the first floor.</summary>
public readonly record struct InitialConfigureEndlessTowersCommand : ICommand;

sealed class InitialConfigureEndlessTowersCommandHandler(LookupCollection<EndlessTowerDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureEndlessTowersCommand, EndlessTowerDef, EndlessTowerData>(defs, gameData.EndlessTowers.EndlessTowerByKey)
{
    public override void Execute(CommandContext context, InitialConfigureEndlessTowersCommand command)
    {
        base.Execute(context, command);
        if (gameData.EndlessTowers.Level.Value < 1)
            gameData.EndlessTowers.Level.Value = 1;
    }
}
