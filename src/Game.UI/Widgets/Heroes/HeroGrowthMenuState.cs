/*
 * Holds what the level-up and tier-up menus have in common: a panel for the hero, one for the
 * stats and one for the cost button, plus the skill requirements. Subclasses supply the hero's
 * guid, the obstacle, the requirements, the completion flag and the two panels that differ; the
 * stats panel is built here. The constructor registers the builders, and these call the subclass's
 * overrides when they run.
 */
using Engine.Ecs;
using Engine.Reactive;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.Domain.Stats;
using Game.UI.Flows.Heroes;
using Game.UI.Widgets.Buttons;
using Game.UI.Widgets.Stats;

namespace Game.UI.Widgets.Heroes;

/// <summary>What the menus for the next level and for the next tier share: the hero, what they gain, and what it costs.</summary>
abstract class HeroGrowthMenuState<TWidget> : ViewState<TWidget> where TWidget : Widget
{
    const float LineGap = 10;

    readonly Computed<SkillRequirements> skillRequirements;

    [Inject] protected readonly HeroesModel heroes;
    [Inject] protected readonly SkillsModel skills;
    [Inject] protected readonly World world;

    protected HeroGrowthMenuState()
    {
        // FindSkillRequirements is passed as a method and not called here, because the subclass's
        // constructor body has not run yet at this point. An override may rely on fields that are
        // set there.
        skillRequirements = new(StateLifetime, FindSkillRequirements);
        StatsPanel = CreateChild(BuildStats);
        HeroPanel = CreateChild(BuildHero);
        CostButtonPanel = CreateChild(BuildCostButton);
    }

    public string HeroKey => Hero.Key;

    public string SkillRequirement => SkillRequirements.Type.ToString();

    public string SkillRequirementKey => SkillRequirements.NextSkillKey;

    public abstract string Obstacle { get; }

    public IState StatsPanel { get; }

    public IState HeroPanel { get; }

    public IState CostButtonPanel { get; }

    /// <summary>
    /// Abstract because TWidget is only known to be a Widget here, so the guid cannot be read from
    /// it. Hero depends on this, so an override must not use Hero to find it.
    /// </summary>
    protected abstract string HeroGuid { get; }

    protected HeroModel Hero => heroes.GetByGuid(HeroGuid);

    /// <summary>Whether another page lies over this one, or this one is on its way out.</summary>
    protected bool IsCovered => !Route.Of(Context).IsTopmost;

    protected SkillRequirements SkillRequirements => skillRequirements.Value;

    /// <summary>Whether the hero has reached the highest level or tier.</summary>
    protected abstract bool IsComplete { get; }

    protected abstract SkillRequirements FindSkillRequirements();

    protected abstract Widget BuildHero();

    protected abstract CostButtonWidget BuildCostButton();

    /// <summary>
    /// IsUpgrade is true only for a skill that is already active and not announced as a burst
    /// unlock. An inactive skill gives false, and so does an active one when isBurstUnlock is true.
    /// </summary>
    protected void Announce(SkillModel skill, bool isBurstUnlock = false) =>
        world.InitiateFlow(new OpenSkillInfoFlow(skill.Guid, IsUpgrade: !isBurstUnlock && skill.IsActive, isBurstUnlock));

    /// <summary>
    /// Limits the stats to damage, health and defence; a parameter added to the progression stays
    /// hidden until it is listed here.
    /// </summary>
    static bool IsShown(HeroParameter parameter) => parameter is HeroParameter.HeroDamage or HeroParameter.HeroMaxHealth or HeroParameter.HeroDefence;

    Widget BuildStats() => new ColumnWidget(Hero.GetBoostsAttributes(Hero.Def.progression, IsShown).Select(BuildLine)) { Gap = LineGap };

    /// <summary>
    /// At the highest level or tier there is no next step to preview, so the line is built with
    /// boosted set to false. The parameter serves as key, which requires that it occurs once in the
    /// list.
    /// </summary>
    Widget BuildLine(StatItemBoost stat) => new StatsItemWidget(stat, boosted: !IsComplete)
    {
        Key = Key.Of(stat.Parameter),
        ViewReference = UiConstants.Views.Stats.StatsLongItemWithPreview,
    };
}
