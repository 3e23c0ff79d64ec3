namespace Game.Domain.RewardsPasses;

/// <summary>Makes the records of all rows of rewards. New ones begin now.</summary>
public readonly record struct InitialConfigureRewardPassesCommand : ICommand;

sealed class InitialConfigureRewardPassesCommandHandler(LookupCollection<RewardsPassDef> defs, GameData gameData, ITimeService time)
    : InitialConfigureCommandHandler<InitialConfigureRewardPassesCommand, RewardsPassDef, RewardPassData>(defs, gameData.RewardsPasses.Lookup)
{
    protected override void SetUp(RewardsPassDef def, RewardPassData record) => record.LastRestart.Value = time.Now;
}
