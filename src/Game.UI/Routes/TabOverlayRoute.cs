using Engine.Widgets.Routes;
using Velmora.UI.Routes;

namespace Game.UI.Routes;

/// <summary>Shows a tab of the hub. The world behind it is always drawn.</summary>
public sealed class TabOverlayRoute(
    WidgetViewReference overlay, RouteSettings settings, PageBuilder buildPage, float transitionSeconds, float reverseTransitionSeconds)
    : OverlayRoute(overlay, settings, buildPage, FadeRoute.Fade, transitionSeconds, reverseTransitionSeconds, disableCamera: false);
