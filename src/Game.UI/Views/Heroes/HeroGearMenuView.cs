/*
 * Shows the page where one hero is levelled up, raised in tier and equipped. The state brings most
 * values ready-made, while the view splits the level-up availability into separate flags. Burst,
 * skills, both prices and the model are nested states, which Render passes to their panels. Events
 * go straight to the state, which also turns to the next or previous hero, so the view keeps no
 * selection of its own.
 */
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Velmora.Numerics;

namespace Game.UI.Views.Heroes;

public interface IHeroGearMenuState
{
    string HeroKey { get; }

    string HeroRole { get; }

    string Rarity { get; }

    string WeaponType { get; }

    /// <summary>
    /// Passed on as plain text, with no flags worked out from it here. SkillReachLevel and
    /// SkillRequirementKey go out beside it whichever requirement it names.
    /// </summary>
    string SkillRequirement { get; }

    string SkillRequirementKey { get; }

    int SkillReachLevel { get; }

    int Lvl { get; }

    /// <summary>How many levels the places of the squad may lie apart.</summary>
    int LevelRange { get; }

    int Tier { get; }

    /// <summary>
    /// Source of five flags. Available sets show_cost and level_up_available, NotEnoughCurrency
    /// sets show_cost alone, and NotInSquad, RequireLevelRange and MaxedOut set one flag each. So a
    /// price is never shown together with one of those three reasons. A new member of the enum
    /// leaves all five false until it is added to the variables.
    /// </summary>
    HeroLevelUpAvailabilityType HeroLevelUpAvailability { get; }

    BigDouble Power { get; }

    /// <summary>The text that says what is in the way of another level, if anything but the price is.</summary>
    string LevelObstacle { get; }

    /// <summary>The same for another tier.</summary>
    string TierObstacle { get; }

    /// <summary>Rises whenever the hero has become stronger.</summary>
    int Gains { get; }

    /// <summary>Rises whenever another hero is shown.</summary>
    int PageTurns { get; }

    IState BurstState { get; }

    IState SkillsState { get; }

    IState CostPanel { get; }

    IState TierUpCostPanel { get; }

    IState ModelPreviewState { get; }

    bool NotifyLevelUp { get; }

    bool NotifyFuse { get; }

    bool NotifyEquipment { get; }

    bool NotifyEquipmentUpgrade { get; }

    bool IsEquipmentLocked { get; }

    bool IsTierUpLocked { get; }

    /// <summary>
    /// Separate from HeroLevelUpAvailability: the view does not combine the two, so
    /// is_level_up_locked and level_up_available go out independently and the state has to keep
    /// them in agreement.
    /// </summary>
    bool IsLevelUpLocked { get; }

    /// <summary>
    /// Ready-made by the state, unlike level_up_available, which the view derives. No variable here
    /// tells a missing price from another reason; the text for an obstacle comes from TierObstacle.
    /// </summary>
    bool TierUpAvailable { get; }

    void LevelUp();

    /// <summary>
    /// Raised by the event named fuse, not tier_up; the matching notification is likewise
    /// notify_fuse.
    /// </summary>
    void TierUp();

    void OpenEquipment();

    void OpenStats();

    void OpenMainInfo();

    /// <summary>
    /// The state moves on to the other hero, and the getters, which read State when they are
    /// called, then give that hero's values.
    /// </summary>
    void SelectNextHero();

    void SelectPreviousHero();
}

public sealed class HeroGearMenuView : AutoView<IHeroGearMenuState>
{
    [ViewPart] readonly ViewPanel burstPanel;
    [ViewPart] readonly ViewPanel skillsPanel;
    [ViewPart] readonly ViewPanel costPanel;
    [ViewPart] readonly ViewPanel tierUpCostPanel;
    [ViewPart] readonly ViewPanel previewModel;

    /// <summary>
    /// gains and page_turns are counters and not flags, so two gains in a row, say from 4 to 5 to
    /// 6, are still two changes, where a flag would stay true and show one.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("hero_key", () => State.HeroKey, "HeroAssaultJohn"),
        this.Variable("lvl", () => State.Lvl, 12),
        this.Variable("tier", () => State.Tier, 3),
        this.Variable("rarity", () => State.Rarity, HeroRarity.Rare),
        this.Variable("power", () => State.Power, 4820),
        this.Variable("role", () => State.HeroRole, HeroRole.Damage),
        this.Variable("level_obstacle", () => State.LevelObstacle),
        this.Variable("tier_obstacle", () => State.TierObstacle),
        this.Variable("gains", () => State.Gains),
        this.Variable("page_turns", () => State.PageTurns),
        this.Variable("notify_level_up", () => State.NotifyLevelUp),
        this.Variable("notify_fuse", () => State.NotifyFuse),
        this.Variable("weapon_type", () => State.WeaponType, WeaponType.AR),
        this.Variable("notify_equipment", () => State.NotifyEquipment),
        this.Variable("notify_equipment_upgrade", () => State.NotifyEquipmentUpgrade),
        this.Variable("skill_requirement", () => State.SkillRequirement, SkillRequirementsType.ReachLvlToUnlock),
        this.Variable("skill_reach_lvl", () => State.SkillReachLevel, 15),
        this.Variable("skill_requirement_key", () => State.SkillRequirementKey, "BiggerPockets"),
        this.Variable("show_cost", () => State.HeroLevelUpAvailability is HeroLevelUpAvailabilityType.NotEnoughCurrency or HeroLevelUpAvailabilityType.Available),
        this.Variable("level_up_available", () => State.HeroLevelUpAvailability == HeroLevelUpAvailabilityType.Available),
        this.Variable("tier_up_available", () => State.TierUpAvailable),
        this.Variable("not_in_squad", () => State.HeroLevelUpAvailability == HeroLevelUpAvailabilityType.NotInSquad),
        this.Variable("require_level_range", () => State.HeroLevelUpAvailability == HeroLevelUpAvailabilityType.RequireLevelRange),
        this.Variable("maxed_out", () => State.HeroLevelUpAvailability == HeroLevelUpAvailabilityType.MaxedOut),
        this.Variable("level_range", () => State.LevelRange, 20),
        this.Variable("is_equipment_locked", () => State.IsEquipmentLocked),
        this.Variable("is_tier_up_locked", () => State.IsTierUpLocked),
        this.Variable("is_level_up_locked", () => State.IsLevelUpLocked),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("level_up", () => State.LevelUp()),
        this.Event("fuse", () => State.TierUp()),
        this.Event("open_equipment", () => State.OpenEquipment()),
        this.Event("open_stats", () => State.OpenStats()),
        this.Event("open_hero_main_info", () => State.OpenMainInfo()),
        this.Event("select_next_hero", () => State.SelectNextHero()),
        this.Event("select_previous_hero", () => State.SelectPreviousHero()),
    ];

    protected override void Render()
    {
        base.Render();
        burstPanel.Render(State.BurstState);
        skillsPanel.Render(State.SkillsState);
        // Rendered whatever show_cost says, so CostPanel is read for a hero at the highest level
        // or outside the squad too.
        costPanel.Render(State.CostPanel);
        tierUpCostPanel.Render(State.TierUpCostPanel);
        previewModel.Render(State.ModelPreviewState);
    }
}
