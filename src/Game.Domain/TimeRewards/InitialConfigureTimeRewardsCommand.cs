namespace Game.Domain.TimeRewards;

/// <summary>Makes the records of all time rewards. New ones begin to gather now, and timers are corrected if the player's clock was set back.</summary>
public readonly record struct InitialConfigureTimeRewardsCommand : ICommand;

sealed class InitialConfigureTimeRewardsCommandHandler(LookupCollection<TimeRewardDef> defs, GameData gameData, ITimeService time)
    : InitialConfigureCommandHandler<InitialConfigureTimeRewardsCommand, TimeRewardDef, TimeRewardData>(defs, gameData.TimeRewards.Lookup)
{
    public override void Execute(CommandContext context, InitialConfigureTimeRewardsCommand command)
    {
        base.Execute(context, command);
        context.Execute(new RevalidateTimesCommand());
    }

    protected override void SetUp(TimeRewardDef def, TimeRewardData record) =>
        record.LastCollectionTime.Value = record.LastRandomDropCheckTime.Value = time.Now;
}
