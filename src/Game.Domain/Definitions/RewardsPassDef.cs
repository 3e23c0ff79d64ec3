using Velmora.DirtyDataEditor;
using Velmora.DropSystem;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class RewardsPassDef
{
    [DDE("key")] public string key;
    [DDE("currency"), KeyOf(typeof(CurrencyDef))] public string currency;
    [DDE("rewards")] public List<RewardPassItemDef> rewards;
    [DDE("restart_type")] public RewardsRestartType restartType;
}

[DDEObject]
public sealed class RewardPassItemDef
{
    [DDE("progress")] public BigDouble progress;
    [DDE("drop", null)] public DropDef? drop;
    [DDE("is_special", false)] public bool isSpecial;
}
