using Engine.Widgets;
using Engine.Widgets.Routes;

namespace Velmora.UI.Routes;

/// <summary>Nothing in this game uses it. Moves its page as a <see cref="SlideDownRoute"/> does, over a coloured ground.</summary>
public sealed class SlideDownOverlayRoute(WidgetViewReference overlay, RouteSettings settings, PageBuilder buildPage, bool disableCamera = false)
    : OverlayRoute(overlay, settings, buildPage, SlideDownRoute.SlideDown, SlideDownRoute.Seconds, SlideDownRoute.Seconds, disableCamera);
