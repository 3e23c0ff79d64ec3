using System.Numerics;
using Engine.Widgets.Animations;
using Engine.Widgets.Routes;

namespace Velmora.UI.Routes;

/// <summary>Has its page rise a little into place while it fades in, and sink back while it fades out.</summary>
public sealed class SlideDownRoute(RouteSettings settings, PageBuilder buildPage) : Route(settings, buildPage, SlideDown, Seconds, Seconds)
{
    /// <summary>The transition.</summary>
    public static readonly TransitionsBuilder SlideDown = static (_, animation, _, page) => new CompositeTransition(page)
    {
        Opacity = animation,
        Position = new Tween(new Vector2(0, -0.2f), Vector2.Zero, animation),
    };

    internal const float Seconds = 0.15f;
}
