using Game.Domain.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Buffs;

/// What a row of the modifier table would do at some level of the ability. Nothing switches it off.
public sealed class BuffModifierPreviewModel : BuffModifierBase
{
    readonly Atom<int> previewLvl = new(1);

    internal BuffModifierPreviewModel(Lifetime lifetime, BuffModifierDef def, FormulaContext<BigDouble> buffCtx) : base(lifetime, def, buffCtx)
    {
        Ctx.RegisterVariable(AbilityLvl, () => PreviewLvl);
        RegisterPreview(HeroesBoostPreview, def.hero, BoostInfos.Initial);
        RegisterPreview(UnitsBoostPreview, def.unit, BoostInfos.Initial);
        RegisterPreview(WeaponsBoostPreview, def.weapon, BoostInfos.Initial);
    }

    /// The level that the description is about.
    public int PreviewLvl
    {
        get => previewLvl.Value;
        set => previewLvl.Value = value;
    }
}
