/*
 * Lists a hero's active skills in a row and the visible buffs in a scroll list, each buff with the
 * boosts it gives. The widget carries only the hero's guid; the state finds the hero, skills and
 * buffs in the models whenever it builds or is read. Boosts are gathered per buff: every modifier
 * yields its hero, weapon and unit boosts, and those with a value of zero are filtered out.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Boosts;
using Game.Domain.Buffs;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.Domain.Units;
using Game.UI.Flows.Heroes;
using Game.UI.Views.Heroes;
using Game.UI.Widgets.Buffs;
using Game.UI.Widgets.Skills;
using Game.UI.Widgets.Stats;

namespace Game.UI.Widgets.Heroes;

/// <summary>The skills of a hero, and what each buff on the hero does at the moment.</summary>
public sealed class HeroConditionBuffsTabWidget(string heroGuid) : StatefulWidget
{
    public const float EMPTY_CONTAINER_WIDTH = 899;
    public const float EMPTY_CONTAINER_HEIGHT = 213;

    public string HeroGuid => heroGuid;

    public Action? OnClose { get; init; }

    /// <summary>
    /// These spacers have fixed dimensions, so that they take up room in a list without showing
    /// anything.
    /// </summary>
    public static IEnumerable<Widget> BuildEmptyElements(int amount) => Spacer.Repeat(amount, EMPTY_CONTAINER_WIDTH, EMPTY_CONTAINER_HEIGHT);
}

sealed class HeroConditionBuffsTabState : ViewState<HeroConditionBuffsTabWidget>, IHeroConditionBuffsTabState
{
    const float SkillGap = 12;
    const float BuffGap = 12;

    [Inject] readonly HeroesModel heroes;
    [Inject] readonly AliveBuffsModel aliveBuffs;
    [Inject] readonly SkillsModel skills;
    [Inject] readonly World world;

    public HeroConditionBuffsTabState()
    {
        SkillsState = CreateChild(BuildSkills);
        BuffsState = CreateChild(BuildBuffs);
    }

    public override WidgetViewReference View => UiConstants.Views.Heroes.ConditionBuffsTab;

    public IState BuffsState { get; }

    public IState SkillsState { get; }

    /// <summary>
    /// Uses the same filter as the list, so a hero with nothing but hidden buffs counts as having
    /// none.
    /// </summary>
    public bool HasBuffs => ShownBuffs.Any();

    public string Weapon => Hero.WeaponType.ToString();

    HeroModel Hero => heroes.GetByGuid(Widget.HeroGuid);

    IEnumerable<AliveBuffModel> ShownBuffs => aliveBuffs.SelectByTarget(Widget.HeroGuid).Where(static buff => !buff.IsHidden);

    public void Close() => Widget.OnClose?.Invoke();

    public void OpenWeaponStats() => world.InitiateFlow(new OpenWeaponStatsFlow(Widget.HeroGuid));

    /// <summary>
    /// Skills are found by the hero's key, which names the kind of hero, while each item also gets
    /// the guid of this one hero. Skills that are not active are left out.
    /// </summary>
    RowWidget BuildSkills() => new(
        from skill in skills.FindOrdinary(Hero.Key)
        where skill.IsActive
        select new SkillItemWidget(skill.Guid, Widget.HeroGuid) { ViewReference = UiConstants.Views.Skills.CompactItem, Key = Key.Of(skill) })
    {
        Gap = SkillGap,
        Fills = true,
    };

    /// <summary>
    /// One spacer always follows the buffs, so the list has an element even when no buff is shown.
    /// HasBuffs is therefore the way to detect that case.
    /// </summary>
    ScrollList BuildBuffs() => new([.. ShownBuffs.Select(BuildBuff), .. HeroConditionBuffsTabWidget.BuildEmptyElements(1)])
    {
        Align = Alignment.Centre,
        LineGap = BuffGap,
        ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarBlack,
    };

    /// <summary>
    /// The boosts of all modifiers are joined into one flat list. For two modifiers it holds the
    /// hero, weapon and unit boosts of the first, then those of the second.
    /// </summary>
    static BuffItemWidget BuildBuff(AliveBuffModel buff) => new(buff.Guid, [.. buff.Modifiers.SelectMany(ListBoosts)]) { Key = Key.Of(buff) };

    static IEnumerable<BoostItemInfo> ListBoosts(BuffModifierModel modifier) =>
    [
        .. BoostItemInfo.Build(StatNumbers.GetOutputType, Filter, modifier.HeroesBoostPreview),
        .. BoostItemInfo.Build(StatNumbers.GetOutputType, Filter, modifier.WeaponsBoostPreview),
        .. BoostItemInfo.Build(AliveUnitModel.GetBoostOutputType, Filter, modifier.UnitsBoostPreview),
    ];

    /// <summary>
    /// Only zero is dropped: a boost of -5 stays, since a buff may also weaken.
    /// </summary>
    static bool Filter(BoostItemInfo boost) => boost.Item.Value != 0;
}
