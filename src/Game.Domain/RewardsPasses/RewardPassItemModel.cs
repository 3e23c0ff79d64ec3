using Velmora.DropSystem;

namespace Game.Domain.RewardsPasses;

/// <summary>One reward of a row. Its progress starts at the reward before it.</summary>
public sealed class RewardPassItemModel(RewardsPassModel pass, int index)
{
    public RewardsPassModel Pass => pass;
    public RewardPassItemDef Def => pass.Def.rewards[index];
    public int Index => index;
    public BigDouble StartProgress => index > 0 ? pass.Def.rewards[index - 1].progress : 0;
    public BigDouble TargetProgress => Def.progress;

    /// <summary>Some places of a row are empty.</summary>
    public DropDef? Drop => Def.drop;

    public bool IsSpecial => Def.isSpecial;
    public bool IsGranted => pass.Data.GrantedRewards.Contains(index);
    public bool CanBeGranted => !IsGranted && pass.Progress >= TargetProgress;
}
