/*
 * Puts a header above two tabs, buffs and stats, and lets one button switch between them. The
 * current tab is held in an atom, which both child builders read through ShowsStats: the header to
 * choose its button, the content to choose which side of the cross-fade is visible. A tap only
 * changes the atom, and the children follow from it.
 */
using Engine.Reactive;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.UI.Views.Heroes;
using Game.UI.Widgets.Popups;

namespace Game.UI.Widgets.Heroes;

/// <summary>What acts on a hero in this battle.</summary>
public sealed class HeroConditionMenuWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    public Action? OnClose { get; init; }
}

sealed class HeroConditionMenuState : ViewState<HeroConditionMenuWidget>, IHeroConditionMenuState, ICloseable
{
    const float FadeSeconds = 0.1f;

    /// <summary>
    /// The menu opens on the buffs, so the first button offers the stats.
    /// </summary>
    readonly Atom<HeroConditionTab> currentTab = new(HeroConditionTab.Buffs);

    public HeroConditionMenuState()
    {
        HeaderState = CreateChild(BuildHeader);
        ContentState = CreateChild(BuildContent);
    }

    internal enum HeroConditionTab
    {
        Buffs,
        Stats,
    }

    public override WidgetViewReference View => UiConstants.Views.Heroes.ConditionMenu;

    public IState HeaderState { get; }

    public IState ContentState { get; }

    bool ShowsStats => currentTab.Value == HeroConditionTab.Stats;

    public void Close() => Widget.OnClose?.Invoke();

    void ToggleTab() => currentTab.Value = ShowsStats ? HeroConditionTab.Buffs : HeroConditionTab.Stats;

    HeroConditionHeaderWidget BuildHeader() => new(Widget.HeroGuid) { ExpandButton = BuildTabButton() };

    /// <summary>
    /// The button names the tab it leads to, not the one on show. On Buffs it reads STATS; a tap
    /// sets the tab to Stats, and the button then reads BUFFS.
    /// </summary>
    PopupButtonWidget BuildTabButton() => ShowsStats
        ? new(UiConstants.ButtonKeys.BUFFS) { OnClick = ToggleTab, ViewReference = UiConstants.Views.Heroes.ConditionBuffsBtn }
        : new(UiConstants.ButtonKeys.STATS) { OnClick = ToggleTab, ViewReference = UiConstants.Views.Heroes.ConditionStatsBtn };

    /// <summary>
    /// Both tabs are handed to the cross-fade at each build, and ShowsSecond picks one. Their order
    /// matters: stats must come second.
    /// </summary>
    CrossFade BuildContent() => new(new HeroConditionBuffsTabWidget(Widget.HeroGuid), new HeroConditionStatsTabWidget(Widget.HeroGuid))
    {
        ShowsSecond = ShowsStats,
        Seconds = FadeSeconds,
        ReverseSeconds = FadeSeconds,
    };
}
