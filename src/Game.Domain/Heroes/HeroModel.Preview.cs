using Game.Domain.Boosts;
using Game.Domain.Stats;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Heroes;

// The hero as they would be some levels or tiers further. Screens set how far to look ahead; nothing of it is saved.
public sealed partial class HeroModel
{
    readonly FormulaContext<BigDouble> previewCtx;
    readonly BoostCollection<HeroParameter> previewBoosts;
    readonly Atom<int> previewLvlIncrement = new(0);
    readonly Atom<int> previewTierIncrement = new(0);
    readonly Computed<BigDouble> previewTierModifier;
    readonly Computed<BigDouble> previewPowerRating;

    public int PreviewLvlIncrement
    {
        get => previewLvlIncrement.Value;
        set => previewLvlIncrement.Value = value;
    }

    public int PreviewTierIncrement
    {
        get => previewTierIncrement.Value;
        set => previewTierIncrement.Value = value;
    }

    public int PreviewLvl => Lvl + PreviewLvlIncrement;
    public int PreviewTier => Tier + PreviewTierIncrement;
    public HeroRarity PreviewRarity => GetRarity(PreviewTier);
    public BigDouble PreviewTierModifier => previewTierModifier.Value;
    public BigDouble PreviewPowerRating => previewPowerRating.Value;
    public BigDouble PreviewDamage => GetPreviewParameterValue(HeroParameter.HeroDamage);
    public BigDouble PreviewMaxHealth => GetPreviewParameterValue(HeroParameter.HeroMaxHealth);
    public BigDouble PreviewDefence => GetPreviewParameterValue(HeroParameter.HeroDefence);

    public BigDouble GetPreviewParameterValue(HeroParameter parameter) => previewBoosts.GetValue(parameter);

    /// <summary>What each boost of a row gives by itself, now and in the preview.</summary>
    public List<StatItemBoost> GetBoostsAttributes<TParameter>(BoostsBaseDef<TParameter>? boostsDef, Func<TParameter, bool> filter)
        where TParameter : struct, Enum =>
        StatItemBoost.Build(boostsDef, filter, ctx, previewCtx, BoostInfos.Level);
}
