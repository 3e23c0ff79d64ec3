using System.Numerics;
using Engine.Widgets.Animations;
using Engine.Widgets.Routes;

namespace Velmora.UI.Routes;

/// <summary>Slides its page in from the right, and out again.</summary>
public sealed class SlideRightRoute(RouteSettings settings, PageBuilder buildPage, float transitionSeconds, float reverseTransitionSeconds)
    : Route(settings, buildPage, SlideRight, transitionSeconds, reverseTransitionSeconds)
{
    /// <summary>The transition.</summary>
    public static readonly TransitionsBuilder SlideRight = static (_, animation, _, page) =>
        new CompositeTransition(page) { Position = new Tween(Vector2.UnitX, Vector2.Zero, animation) };
}
