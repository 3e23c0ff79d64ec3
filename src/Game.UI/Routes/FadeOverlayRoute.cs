using Engine.Widgets.Routes;
using Velmora.UI.Routes;

namespace Game.UI.Routes;

/// <summary>Fades its page in and out over a coloured ground.</summary>
public sealed class FadeOverlayRoute(
    WidgetViewReference overlay, RouteSettings settings, PageBuilder buildPage,
    float transitionSeconds, float reverseTransitionSeconds, bool disableCamera = false)
    : OverlayRoute(overlay, settings, buildPage, FadeRoute.Fade, transitionSeconds, reverseTransitionSeconds, disableCamera);
