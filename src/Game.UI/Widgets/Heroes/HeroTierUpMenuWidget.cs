/*
 * Compares a hero's present tier with the next and sells the step between them. The base class
 * supplies the frame of the menu; this state fills in the cards, the price, the obstacle and the
 * skill requirements. A purchase runs through TierUp, which announces new or better skills and
 * then sends the command. The celebrated tier follows the real one, but waits while the menu is
 * covered.
 */
using Engine.Canvas;
using Engine.Reactive;
using Engine.Widgets.Layout;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.UI.Views.Heroes;
using Game.UI.Widgets.Buttons;

namespace Game.UI.Widgets.Heroes;

/// <summary>The hero now and with the next tier, and the button that buys it.</summary>
public sealed class HeroTierUpMenuWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;
}

sealed class HeroTierUpMenuState : HeroGrowthMenuState<HeroTierUpMenuWidget>, IHeroTierUpMenuState
{
    const float CardGap = 150;

    /// <summary>
    /// The tier that the view may celebrate, which can lag behind Tier. Only the reaction in
    /// InitState writes it.
    /// </summary>
    readonly Atom<int> celebratedTier = new(0);

    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroTierUpMenu;

    public override string Obstacle => HeroObstacle.OfTier(Hero);

    public string Rarity => Hero.Rarity.ToString();

    public string NextRarity => Hero.PreviewRarity.ToString();

    public int Tier => Hero.Tier;

    public int CelebratedTier => celebratedTier.Value;

    public bool AtMaxTier => Hero.AtMaxTier;

    public string TierUpAvailability => Hero.FuseAvailability.Type.ToString();

    public int SkillReachTier => SkillRequirements.ReachTier;

    public bool CanTierUp => Hero.FuseAvailability.Type == HeroFuseAvailabilityType.Available;

    protected override string HeroGuid => Widget.HeroGuid;

    protected override bool IsComplete => AtMaxTier;

    List<SkillModel> Skills => skills.FindByHeroKey(HeroKey);

    // The first skill of a burst that the next tier opens.
    SkillModel? CurrentBurstUnlockSkill => Skills.Find(skill => skill is { IsBurst: true, Levels.Count: > 0 } && skill.BurstUnlockTier == Tier + 1);

    /// <summary>
    /// The clamped index can point at an entry that isn't the next tier, hence the comparison. At
    /// tier 4 an entry of 5 matches, while one of 4 or 7 doesn't.
    /// </summary>
    SkillModel? CurrentUpgradeSkill => Skills.Find(skill => skill.UpgradesByTier && skill.Tiers[skill.NextTierIndexClamped] == Tier + 1);

    /// <summary>
    /// While covered, the watched value is the celebrated tier itself, so nothing changes. If the
    /// tier rises from 3 to 4 under an announcement, this stays at 3 and moves to 4 once the menu
    /// is uncovered.
    /// </summary>
    protected override void InitState() =>
        Reaction.OnChange(StateLifetime, () => IsCovered ? CelebratedTier : Tier, tier => celebratedTier.Value = tier);

    protected override SkillRequirements FindSkillRequirements() => skills.GetTierSkillRequirements(HeroKey);

    /// <summary>
    /// At the highest tier there is nothing to compare with, so one card stands alone instead of
    /// the pair.
    /// </summary>
    protected override Widget BuildHero() => AtMaxTier
        ? BuildCard(usePreview: false)
        : new RowWidget(BuildCard(usePreview: false), BuildCard(usePreview: true)) { Gap = CardGap, Align = Alignment.Centre };

    protected override CostButtonWidget BuildCostButton() => new(UiConstants.ButtonKeys.TIER_UP, Hero.TierUpPrice)
    {
        OnBuy = TierUp,
        Interactable = CanTierUp,
        CostsAxisCount = 3,
        ViewReference = UiConstants.Views.Heroes.HeroLevelUpCostBtn,
        CostCurrencyViewReference = UiConstants.Views.Currencies.CurrencyCostBig,
    };

    HeroItemSingleWrapperWidget BuildCard(bool usePreview) =>
        new(new HeroItemWidget(Widget.HeroGuid) { HideNotify = true, HideLvl = true, UsePreview = usePreview })
        {
            ViewReference = UiConstants.Views.Heroes.HeroItemSingleWrapperWithRarity,
        };

    // Whether a skill is new or better can only be told before the tier has changed.
    void TierUp()
    {
        // Asked again at the moment of buying, because the button's state dates from its last
        // build.
        if (!CanTierUp)
            return;
        // One tier can bring both a burst and an improvement; then the burst is announced first.
        if (CurrentBurstUnlockSkill is { } burstSkill)
            Announce(burstSkill, isBurstUnlock: true);
        if (CurrentUpgradeSkill is { } skill)
            Announce(skill);
        world.Execute(new HeroTierUpCommand(Widget.HeroGuid));
    }
}
