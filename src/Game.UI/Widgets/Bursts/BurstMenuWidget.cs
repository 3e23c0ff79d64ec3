/*
 * Shows a burst's level, the hero stats it boosts, the price of the next level and the related
 * skill. The stats, cost button and skill description are child states built from the same burst.
 * A press on the button comes back to LevelUp, which may open the skill popup and then executes
 * the upgrade command. The properties read the models, so the state keeps no level of its own.
 */
using Engine.Ecs;
using Engine.Reactive;
using Engine.Widgets.Layout;
using Game.Domain.Boosts;
using Game.Domain.Bursts;
using Game.Domain.Skills;
using Game.Domain.Stats;
using Game.UI.Flows.Heroes;
using Game.UI.Views.Bursts;
using Game.UI.Widgets.Buttons;
using Game.UI.Widgets.Skills;
using Game.UI.Widgets.Stats;

namespace Game.UI.Widgets.Bursts;

/// <summary>The upgrades of a burst, and the skill that grows with them.</summary>
public sealed class BurstMenuWidget(string burstKey) : StatefulWidget
{
    public string BurstKey => burstKey;
}

sealed class BurstMenuState : ViewState<BurstMenuWidget>, IBurstMenuState
{
    const float Gap = 8;

    /// <summary>
    /// Only boosts of these parameters are listed; GetBoostsAttributes gets the array's Contains as
    /// its filter.
    /// </summary>
    static readonly HeroParameter[] ShowStats = [HeroParameter.HeroDamage, HeroParameter.HeroDefence, HeroParameter.HeroMaxHealth];

    [Inject] readonly BurstsModel burstsModel;
    [Inject] readonly SkillsModel skillsModel;
    [Inject] readonly World world;

    readonly Computed<SkillModel?> skill;
    readonly Computed<SkillRequirements> skillRequirements;

    public BurstMenuState()
    {
        skill = new(StateLifetime, FindSkill);
        skillRequirements = new(StateLifetime, FindSkillRequirements);
        StatsState = CreateChild(BuildStats);
        CostButtonPanel = CreateChild(BuildCostButton);
        SkillDescriptionPanel = CreateChild(BuildSkillDescription);
    }

    public override WidgetViewReference View => UiConstants.Views.Bursts.BurstMenu;

    public int Lvl => Burst.Lvl;

    public int BurstUnlockTier => Burst.UnlockTier;

    public bool IsUnlocked => Burst.IsUnlocked;

    public bool AtMaxLvl => Burst.AtMaxLvl;

    public bool HasSkill => Skill != null;

    /// <summary>
    /// HasSkill tells whether this key is a real skill or only the fallback.
    /// </summary>
    public string SkillKey => Skill?.Key ?? CoreConstants.Skills.DEADLY_BLOW;

    public IState StatsState { get; }

    public IState CostButtonPanel { get; }

    public IState SkillDescriptionPanel { get; }

    public string SkillRequirement => skillRequirements.Value.Type.ToString();

    public string SkillRequirementKey => skillRequirements.Value.NextSkillKey;

    public int SkillReachBurstLvl => skillRequirements.Value.ReachBurstLvl;

    /// <summary>
    /// Unlike the card of a burst, the menu has no fallback for a missing one, so it must be opened
    /// with the key of an existing burst.
    /// </summary>
    BurstModel Burst => burstsModel.Get(Widget.BurstKey);

    SkillModel? Skill => skill.Value;

    /// <summary>
    /// Opens the skill popup only if this upgrade reaches the level at which the skill grows. With
    /// the burst at level 4 and 5 as the skill's next entry in Levels, 4 + 1 matches and the popup
    /// opens; at level 3 only the upgrade runs. An empty Levels list is ruled out before it is
    /// indexed.
    /// </summary>
    void LevelUp()
    {
        // The button uses the same test for Interactable, but the burst is checked again at the
        // moment of the press.
        if (!Burst.CanUpgrade)
            return;
        // The popup about the skill needs to know whether the skill was active before, so it is opened before the upgrade.
        if (Skill is { Levels.Count: > 0 } skill && skill.Levels[skill.NextLevelIndexClamped] == Lvl + 1)
            world.InitiateFlow(new OpenSkillInfoFlow(skill.Guid, skill.IsActive, IsBurstUnlock: false));
        world.Execute(new UpgradeBurstCommand(Widget.BurstKey));
    }

    SkillModel? FindSkill() => skillsModel.FindByBurst(Widget.BurstKey);

    /// <summary>
    /// Goes by the hero's key, while FindSkill goes by the burst's key.
    /// </summary>
    SkillRequirements FindSkillRequirements() => skillsModel.GetBurstSkillRequirements(Burst.Def.heroKey);

    Widget BuildStats() => new ColumnWidget(Burst.GetBoostsAttributes(Burst.Def.hero, ShowStats.Contains).Select(BuildStat)) { Gap = Gap };

    /// <summary>
    /// At the maximum level there is no next level to preview, so the stat is not marked as
    /// boosted.
    /// </summary>
    Widget BuildStat(StatItemBoost stat) =>
        new StatsItemWidget(stat, boosted: !AtMaxLvl) { ViewReference = UiConstants.Views.Stats.BoostStatsLongItemWithPreview };

    Widget BuildCostButton() => new CostButtonWidget(UiConstants.ButtonKeys.LEVEL_UP, Burst.Price)
    {
        OnBuy = LevelUp,
        Interactable = Burst.CanUpgrade,
        CostsAxisCount = 3,
        ViewReference = UiConstants.Views.Heroes.HeroUpgradeCostBtn,
        CostCurrencyViewReference = UiConstants.Views.Currencies.CurrencyCostBig,
    };

    /// <summary>
    /// Null leaves the panel without a widget when the burst has no skill.
    /// </summary>
    Widget? BuildSkillDescription() => Skill == null ? null : new SkillDescriptionWidget(Skill.Guid);
}
