/*
 * Hands the view the key of the unlocked tab and passes its close request on to the callback given
 * by whoever built the widget; without a callback, closing does nothing.
 */
using Engine.Widgets.Routes;
using Game.UI.Views.HubMenu;

namespace Game.UI.Widgets.HubMenu;

/// <summary>Tells the player that a tab is open now.</summary>
public sealed class HubMenuTabUnlockWidget(string tabKey) : StatefulWidget
{
    public string TabKey => tabKey;

    public Action? OnClose { get; init; }
}

sealed class HubMenuTabUnlockState : ViewState<HubMenuTabUnlockWidget>, IHubMenuTabUnlockState, ICloseable
{
    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuTabUnlock;

    public string TabKey => Widget.TabKey;

    public void Close() => Widget.OnClose?.Invoke();
}
