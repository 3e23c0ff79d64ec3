using Velmora.DropSystem;
using Velmora.ExpressionParser;

namespace Game.Domain.Summons;

/// <summary>Something that a pack can hold.</summary>
public sealed class SummonItemModel : Model<SummonItemDef, SummonItemData>
{
    readonly Computed<float> weight;
    readonly Computed<bool> isGuaranteed;
    readonly Computed<bool> isAvailable;

    public SummonItemModel(
        Lifetime lifetime, SummonItemDef def, SummonItemData data, AppSharedNumberFormulaContext numberFormulas, AppSharedFormulaContext formulas)
        : base(lifetime, def, data)
    {
        var ctx = new FormulaContext<BigDouble>(lifetime, numberFormulas);
        var predicateCtx = new FormulaContext<int>(lifetime, formulas);
        weight = new(lifetime, () => def.weight.Calc(ctx).ToFloatUnsafe());
        isGuaranteed = new(lifetime, () => def.guaranteedCondition != null && def.guaranteedCondition.Calc(predicateCtx));
        isAvailable = new(lifetime, () => def.availableCondition.Holds(predicateCtx));
    }

    public string Key => Def.key;

    public DropDef DropDef => Def.drop;

    /// <summary>The chance that the player reads.</summary>
    public float DisplayedPercent => Def.displayedPercent;

    public bool IsRare => Def.isRare;

    /// <summary>How often it is drawn, in relation to the others.</summary>
    public float Weight => weight.Value;

    /// <summary>Whether it comes before anything is drawn.</summary>
    public bool IsGuaranteed => isGuaranteed.Value;

    public bool IsAvailable => isAvailable.Value;
}
