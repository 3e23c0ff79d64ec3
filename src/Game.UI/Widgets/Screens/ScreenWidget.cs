/*
 * Frames one optional piece of content for the whole screen, with a view that can be swapped and a
 * close button that can be hidden.
 */
using Engine.Widgets.Routes;
using Game.UI.Views.Screens;

namespace Game.UI.Widgets.Screens;

/// <summary>The frame of menus that fill the whole screen.</summary>
public sealed class ScreenWidget : StatefulWidget
{
    public Widget? Content { get; init; }

    public Action? OnClose { get; init; }

    public bool CloseBtnVisible { get; init; } = true;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Screen;
}

sealed class ScreenState : ViewState<ScreenWidget>, IScreenState, ICloseable
{
    readonly ChildState content;

    public ScreenState() => content = CreateChild(() => Widget.Content);

    public override WidgetViewReference View => Widget.ViewReference;

    public IState Content => content;

    public bool CloseBtnVisible => Widget.CloseBtnVisible;

    /// <summary>
    /// Closing is offered only with both a visible button and a callback. Close itself checks just
    /// the callback.
    /// </summary>
    bool ICloseable.CanClose => CloseBtnVisible && Widget.OnClose != null;

    public void Close() => Widget.OnClose?.Invoke();
}
