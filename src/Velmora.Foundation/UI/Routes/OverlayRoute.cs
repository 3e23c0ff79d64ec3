using Engine.Widgets;
using Engine.Widgets.Routes;
using Velmora.UI.Widgets;

namespace Velmora.UI.Routes;

/// <summary>Puts a coloured ground behind its page. The ground fades while the page moves in its own way.</summary>
public abstract class OverlayRoute(
    WidgetViewReference overlay, RouteSettings settings, PageBuilder buildPage, TransitionsBuilder transition,
    float transitionSeconds, float reverseTransitionSeconds, bool disableCamera)
    : Route(settings, buildPage, Around(transition, overlay, disableCamera), transitionSeconds, reverseTransitionSeconds)
{
    static TransitionsBuilder Around(TransitionsBuilder transition, WidgetViewReference overlay, bool disableCamera) =>
        (context, animation, secondaryAnimation, page) => new OverlayWidget(animation, overlay)
        {
            DisableCamera = disableCamera,
            Child = transition(context, animation, secondaryAnimation, page),
        };
}
