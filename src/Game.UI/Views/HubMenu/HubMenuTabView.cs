/*
 * Binds one hub tab's flags and key to the state and forwards opening it. Besides the bindings,
 * Update moves startMovePivot to the position that HubMenuTabUnlockView stores in
 * HubMenuTabWidget.UnlockTabPos.
 */
using Engine.Canvas;
using Game.UI.Widgets.HubMenu;

namespace Game.UI.Views.HubMenu;

public interface IHubMenuTabState
{
    string TabKey { get; }

    bool Interactive { get; }

    bool IsSelected { get; }

    bool HasNotify { get; }

    bool IsLocked { get; }

    Action? OnSelectedTabChanged { set; }

    void OpenTab();
}

public sealed class HubMenuTabView : AutoView<IHubMenuTabState>, ICanvasUpdate
{
    [ViewPart] readonly Element startMovePivot;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("tab_key", () => State.TabKey, "Map"),
        this.Variable("interactive", () => State.Interactive),
        this.Variable("is_selected", () => State.IsSelected, true),
        this.Variable("has_notify", () => State.HasNotify),
        this.Variable("is_locked", () => State.IsLocked),
    ];

    /// <summary>
    /// The second entry runs the other way: the view hands the state a delegate, and the state
    /// calls it to raise the event.
    /// </summary>
    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("open_tab", () => State.OpenTab()),
        this.EventInvoker("on_selected_tab_changed", raise => State.OnSelectedTabChanged = raise),
    ];

    public void Update(float seconds)
    {
        // A null position leaves the pivot alone, and an equal one is not written again.
        if (HubMenuTabWidget.UnlockTabPos is { } place && place != startMovePivot.CanvasPosition)
            startMovePivot.CanvasPosition = place;
    }
}
