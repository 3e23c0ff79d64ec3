/*
 * Describes a row of rewards reached by progress in one currency. Fault rejects an empty list.
 */
using Velmora.DirtyDataEditor;
using Velmora.DropSystem;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class RewardsPassDef : ICheckedRow
{
    [DDE("key")] public string key;
    [DDE("currency"), KeyOf(typeof(CurrencyDef))] public string currency;
    [DDE("rewards")] public List<RewardPassItemDef> rewards;
    [DDE("restart_type")] public RewardsRestartType restartType;

    public string? Fault => rewards.Count > 0 ? null : $"The row of rewards '{key}' has no reward";
}

[DDEObject]
public sealed class RewardPassItemDef
{
    [DDE("progress")] public BigDouble progress;
    /// <summary>
    /// May be null, and such an entry still counts as a reward for the check in RewardsPassDef.
    /// </summary>
    [DDE("drop", null)] public DropDef? drop;
    [DDE("is_special", false)] public bool isSpecial;
}
