/*
 * Gathers all that the hero page shows and the ways onward to levelling, tiers and equipment. The
 * state looks the hero up by the widget's guid and survives a change of hero, since every widget
 * carries the same global key. Level-up, tier-up and equipment each depend on a tutorial: until it
 * is active or completed, the view gets a lock flag, and Open shows a refusal instead of starting
 * the flow. Two counters, Gains and PageTurns, tell the view that something has happened rather
 * than what the state is.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Reactive;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.Heroes;
using Game.Domain.Equipment;
using Game.Domain.Skills;
using Game.Domain.Tutorials;
using Game.ECS.Components.Heroes;
using Game.ECS.Events;
using Game.ECS.Systems.Heroes;
using Game.UI.Flows.Heroes;
using Game.UI.Flows.Items;
using Game.UI.Views.Heroes;
using Game.UI.Widgets.Bursts;
using Game.UI.Widgets.Currencies;
using Game.UI.Widgets.Skills;
using Velmora.Numerics;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.UI.Widgets.Heroes;

/// <summary>Who a hero is, what they can do, and the ways to make them stronger.</summary>
public sealed class HeroGearMenuWidget : StatefulWidget
{
    public HeroGearMenuWidget(string heroGuid, bool previewEnabled)
    {
        (HeroGuid, PreviewEnabled) = (heroGuid, previewEnabled);
        // The fixed key keeps one state while the player pages through heroes. DidUpdateWidget and
        // the power check in InitState rely on this to compare the old hero with the new.
        Key = HeroGearMenuState.HeroGearGlobalKey;
    }

    public string HeroGuid { get; }

    public bool PreviewEnabled { get; }

    public Action? OnSwitchPreview { get; init; }

    public Action? OnSelectNext { get; init; }

    public Action? OnSelectPrevious { get; init; }
}

sealed class HeroGearMenuState : ViewState<HeroGearMenuWidget>, IHeroGearMenuState
{
    public static readonly GlobalKey<HeroGearMenuState> HeroGearGlobalKey = new();

    const float SkillGap = 14;
    const float PriceGap = 16;
    const int PricesPerLine = 2;

    [Inject] readonly HeroesModel heroes;
    [Inject] readonly SkillsModel skills;
    [Inject] readonly EquippedSlotsModel equippedSlots;
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly HeroPreviewSystem previews;
    [Inject] readonly World world;
    [Inject] readonly EventChannel<AlertNotificationEvent> toasts;

    readonly Computed<SkillRequirements> skillRequirements;
    /// <summary>
    /// Counts celebrations. Each one gives the view a new value, so two in a row can be told apart,
    /// which a flag could not do.
    /// </summary>
    readonly Atom<int> gains = new(0);
    readonly Atom<int> pageTurns = new(0);

    public HeroGearMenuState()
    {
        // Depends on HeroKey, so the requirements are those of the hero on show and not of the one
        // the state began with.
        skillRequirements = new(StateLifetime, () => skills!.GetLevelSkillRequirements(HeroKey));
        BurstState = CreateChild(() => new BurstItemWidget(HeroKey));
        SkillsState = CreateChild(BuildSkills);
        CostPanel = CreateChild(BuildLevelUpPrice);
        TierUpCostPanel = CreateChild(BuildTierUpPrice);
        ModelPreviewState = CreateChild(() => new HeroesModelPreviewButtonWidget
        {
            OnActivatePreview = Widget.OnSwitchPreview,
            PreviewEnabled = Widget.PreviewEnabled,
        });
    }

    public override WidgetViewReference View => UiConstants.Views.Heroes.GearMenu;

    public string HeroKey => Hero.Key;

    public string HeroRole => Hero.Role.ToString();

    public string Rarity => Hero.Rarity.ToString();

    public string WeaponType => Hero.WeaponType.ToString();

    public string SkillRequirement => skillRequirements.Value.Type.ToString();

    public string SkillRequirementKey => skillRequirements.Value.NextSkillKey;

    public int SkillReachLevel => skillRequirements.Value.ReachLvl;

    public int Lvl => Hero.Lvl;

    public int LevelRange => CoreConstants.Heroes.MAX_MIN_LEVEL_RANGE;

    public int Tier => Hero.Tier;

    /// <summary>
    /// A hero without a slot has no availability of its own and is reported as NotInSquad.
    /// </summary>
    public HeroLevelUpAvailabilityType HeroLevelUpAvailability => Hero.Slot?.LevelUpAvailability.Type ?? HeroLevelUpAvailabilityType.NotInSquad;

    public BigDouble Power => Hero.PowerRating;

    /// <summary>
    /// The lock comes first: while the lesson is neither active nor completed, the player is told
    /// about it and not about what the hero lacks.
    /// </summary>
    public string LevelObstacle => IsLevelUpLocked ? AlertTutorialUnlock(tutorials.Upgrades.Key) : HeroObstacle.OfLevel(Hero);

    public string TierObstacle => IsTierUpLocked ? AlertTutorialUnlock(tutorials.TierUp.Key) : HeroObstacle.OfTier(Hero);

    public int Gains => gains.Value;

    public int PageTurns => pageTurns.Value;

    public IState BurstState { get; }

    public IState SkillsState { get; }

    public IState CostPanel { get; }

    public IState TierUpCostPanel { get; }

    public IState ModelPreviewState { get; }

    public bool NotifyLevelUp => Hero.IsLevelUpAvailable;

    public bool NotifyFuse => Hero.FuseAvailability.Type == HeroFuseAvailabilityType.Available;

    public bool NotifyEquipment => equippedSlots.AnyCanFastEquip;

    public bool NotifyEquipmentUpgrade => equippedSlots.IsUpgradeDueToSquad;

    public bool IsEquipmentLocked => !tutorials.Equipment.IsCompletedOrActive;

    public bool IsTierUpLocked => !tutorials.TierUp.IsCompletedOrActive;

    public bool IsLevelUpLocked => !tutorials.Upgrades.IsCompletedOrActive;

    public bool TierUpAvailable => Hero.IsTierUpAvailable;

    HeroModel Hero => heroes.GetByGuid(Widget.HeroGuid);

    public void LevelUp() => Open(new OpenHeroLevelUpMenuFlow(Hero.Guid), tutorials.Upgrades);

    public void TierUp() => Open(new OpenHeroTierUpMenuFlow(Hero.Guid), tutorials.TierUp);

    public void OpenEquipment() => Open(new OpenEquipmentMenuFlow(), tutorials.Equipment);

    public void OpenMainInfo() => world.InitiateFlow(new OpenHeroMainInfoFlow(Hero.Guid));

    /// <summary>
    /// Opens the same page as OpenMainInfo; there is no separate flow for stats here.
    /// </summary>
    public void OpenStats() => OpenMainInfo();

    public void SelectNextHero() => Widget.OnSelectNext?.Invoke();

    public void SelectPreviousHero() => Widget.OnSelectPrevious?.Invoke();

    protected override void InitState()
    {
        // A hero who grew stronger behind a popup is celebrated when the popup has closed.
        (string? Guid, BigDouble Power) seen = default;
        // While another page is on top, the function returns the last seen pair, so a gain made
        // there is not noticed yet. Say seen is hero A with power 100, and a popup raises it to
        // 130: the value stays at 100 until the popup closes, then becomes 130 and the hero
        // rejoices.
        Reaction.OnChange(StateLifetime, () => Route.Of(Context).IsTopmost ? (Hero.Guid, Power: Hero.PowerRating) : seen, now =>
        {
            // The guid must match, or paging from a weak hero to a strong one would count as a
            // gain. The initial guid is null and matches no hero, so the first pair is only
            // recorded.
            if (now.Guid == seen.Guid && now.Power > seen.Power)
                Celebrate();
            // Recorded after a loss or a change of hero too, so that the next comparison starts
            // from what was last shown.
            seen = now;
        });
    }

    protected override void DidUpdateWidget(HeroGearMenuWidget old)
    {
        // The widget is also updated for other reasons, such as a switched preview, and those must
        // not count as a turn. Going from hero A to B and back to A adds two.
        if (old.HeroGuid != Widget.HeroGuid)
            pageTurns.Value++;
    }

    /// <summary>
    /// The lesson is the only condition checked here. A hero who lacks a slot or cannot pay still
    /// gets the flow, as long as the lesson is active or completed. An active lesson has to be
    /// enough, or the player could not carry out what it teaches.
    /// </summary>
    void Open<TFlow>(TFlow flow, TutorialModel lesson) where TFlow : struct, IFlow
    {
        if (lesson.IsCompletedOrActive)
            world.InitiateFlow(flow);
        else
            toasts.NextFrame(AlertNotificationEvent.Refusal(AlertTutorialUnlock(lesson.Key)));
    }

    void Celebrate()
    {
        // The counter informs this view, while the preview system is told separately to make the
        // model of the hero react.
        gains.Value++;
        previews.React(Hero.Guid, HeroReaction.Rejoice);
    }

    RowWidget BuildSkills() => new(skills.FindOrdinary(HeroKey).Select(skill => new SkillItemWidget(skill.Guid, Hero.Guid)))
    {
        Gap = SkillGap,
        Fills = true,
    };

    /// <summary>
    /// The price of a level belongs to the slot, not to the hero, so a hero outside the squad has
    /// no price panel, just as when the lesson is locked.
    /// </summary>
    GridFlow? BuildLevelUpPrice() => IsLevelUpLocked || Hero.Slot is not { } slot ? null : new GridFlow(BuildPrices(slot.Price, UiConstants.Views.Currencies.CurrencyCost))
    {
        MaxPerLine = PricesPerLine,
        Align = Alignment.Centre,
        VerticalAlign = Alignment.Centre,
        Gap = PriceGap,
        Fills = true,
    };

    /// <summary>
    /// Unlike the level price, this one comes from the hero, so it is shown without a slot as well.
    /// </summary>
    RowWidget? BuildTierUpPrice() => IsTierUpLocked ? null : new RowWidget(BuildPrices(Hero.TierUpPrice, UiConstants.Views.Currencies.CurrencyCostVerticalBig))
    {
        Align = Alignment.Centre,
        Gap = PriceGap,
    };

    /// <summary>
    /// Makes one widget for each currency in the price. An empty price gives an empty panel, not a
    /// missing one.
    /// </summary>
    static IEnumerable<Widget> BuildPrices(Dictionary<string, BigDouble> price, WidgetViewReference look) =>
        price.Select(part => new CurrencyCostWidget(part.Key, part.Value) { ViewReference = look });
}
