/*
 * Holds the time rewards by key and computes whether at least one has both gathered enough and
 * waited out its cooldown, which CollectTimeRewardsCommand asks before it takes anything.
 */
namespace Game.Domain.TimeRewards;

/// <summary>What gathers while the player is away.</summary>
public sealed class TimeRewardsModel : KeyedSingleInstanceModel<TimeRewardDef, TimeRewardData, TimeRewardModel>
{
    readonly Computed<bool> anyRewardCanBeCollected;

    public TimeRewardsModel(Lifetime lifetime, LookupCollection<TimeRewardDef> defs, GameData gameData) : base(lifetime, defs, gameData.TimeRewards.Lookup) =>
        anyRewardCanBeCollected = new(lifetime, () => TryFind(static reward => reward.CanCollect, out _));

    public bool AnyRewardCanBeCollected => anyRewardCanBeCollected.Value;
}
