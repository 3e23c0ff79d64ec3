using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Buffs;

/// <summary>What a row of the modifier table would do at some level of the ability. Nothing switches it off.</summary>
public sealed class BuffModifierPreviewModel : BuffModifierBase
{
    readonly Atom<int> previewLvl = new(1);

    internal BuffModifierPreviewModel(Lifetime lifetime, BuffModifierDef def, FormulaContext<BigDouble> buffCtx) : base(lifetime, def, buffCtx) { }

    /// <summary>The level that the description is about.</summary>
    public int PreviewLvl
    {
        get => previewLvl.Value;
        set => previewLvl.Value = value;
    }

    private protected override Func<BigDouble>? FindVariable(string name) => name == AbilityLvl ? () => PreviewLvl : null;

    private protected override void Fill<TParameter>(BoostCollection<TParameter> preview, BoostsBaseDef<TParameter> table) =>
        table.ApplyTo(preview, Lifetime, Ctx, BoostInfos.Initial);
}
