using Engine.Widgets.Animations;
using Engine.Widgets.Routes;

namespace Velmora.UI.Routes;

/// <summary>Fades its page in and out.</summary>
public sealed class FadeRoute(RouteSettings settings, PageBuilder buildPage, float transitionSeconds, float reverseTransitionSeconds)
    : Route(settings, buildPage, Fade, transitionSeconds, reverseTransitionSeconds)
{
    /// <summary>The transition.</summary>
    public static readonly TransitionsBuilder Fade = static (_, animation, _, page) => new CompositeTransition(page) { Opacity = animation };
}
