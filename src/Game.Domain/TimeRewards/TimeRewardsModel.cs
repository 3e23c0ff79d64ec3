using Engine.Reactive;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.TimeRewards;

/// What gathers while the player is away.
public sealed class TimeRewardsModel : KeyedSingleInstanceModel<TimeRewardDef, TimeRewardData, TimeRewardModel>
{
    readonly Computed<bool> anyRewardCanBeCollected;

    public TimeRewardsModel(Lifetime lifetime, LookupCollection<TimeRewardDef> defs, GameData gameData) : base(lifetime, defs, gameData.TimeRewards.Lookup) =>
        anyRewardCanBeCollected = new(lifetime, () => TryFind(static reward => reward.CanCollect, out _));

    public new IReadOnlyList<TimeRewardModel> Values => base.Values;

    public bool AnyRewardCanBeCollected => anyRewardCanBeCollected.Value;
}
