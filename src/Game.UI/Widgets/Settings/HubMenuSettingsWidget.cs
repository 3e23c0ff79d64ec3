/*
 * Builds the settings popup from toggles, a language selector and the policy links, stacked in a
 * column. Each toggle is given the property it stands for, so this state holds no values itself.
 * Only the performance graph needs a further step: its toggle also runs a command.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Navigation;
using Game.UI.Widgets.Popups;
using Game.UI.Widgets.Screens;

namespace Game.UI.Widgets.Settings;

public sealed class HubMenuSettingsWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}

sealed class HubMenuSettingsState : HigherOrderState<HubMenuSettingsWidget>
{
    const float Gap = 16;

    [Inject] readonly World world;

    /// <summary>
    /// The close handler reads Widget.OnClose when it is called, not when the popup is built, and
    /// does nothing without a callback. In the grid, lines hold at most two toggles.
    /// </summary>
    protected override Widget Build(BuildContext context) => new PopupWidget("POPUP_KEY_SETTINGS")
    {
        OnClose = () => Widget.OnClose?.Invoke(),
        Content = new ColumnWidget(
            Group(new RowWidget(
                new PopupToggleWidget("SOUND", GameProperties.Booleans.Sound),
                new PopupToggleWidget("MUSIC", GameProperties.Booleans.Music))
            { Gap = Gap }),
            Group(new GridFlow(
                new PopupToggleWidget("PERFORMANCE_GRAPH", SettingsGameProperties.FrameRateCounter) { OnToggle = TogglePerformanceGraph },
                new PopupToggleWidget("HIGH_QUALITY", SettingsGameProperties.HighQuality),
                new PopupToggleWidget("SHOW_DAMAGE", GameProperties.Booleans.ShowDamage) { IsWide = true })
            { MaxPerLine = 2, Align = Alignment.Centre, Gap = Gap, LineGap = Gap }),
            Group(new RowWidget(new PopupToggleWidget("AIM_LOCK", GameProperties.Booleans.UseAimLock) { IsWide = true })),
            new RowWidget(new SettingSelectorLangWidget()),
            new PolicyWidget())
        { Gap = Gap },
    };

    // The command reads the new value itself.
    void TogglePerformanceGraph(bool active) => world.Execute(new UpdatePerformanceGraphStateCommand());

    /// <summary>
    /// Swaps the usual grouping view for the one made for settings, and sets no key, so the group
    /// reports "Default".
    /// </summary>
    static GroupingWidget Group(Widget toggles) => new(toggles) { ViewReference = UiConstants.Views.SettingGrouping };
}
