using System.Numerics;
using Engine.Widgets;
using Engine.Widgets.Animations;
using Engine.Widgets.Routes;

namespace Velmora.UI.Routes;

/// <summary>Has its page spring up over a coloured ground, and shrink a little when it goes. Popups do that.</summary>
public sealed class ScaleOutOverlayRoute(WidgetViewReference overlay, RouteSettings settings, PageBuilder buildPage, bool disableCamera = false)
    : OverlayRoute(overlay, settings, buildPage, ScaleOut, 0.25f, 0.15f, disableCamera)
{
    static readonly TransitionsBuilder ScaleOut = static (_, animation, _, page) => new CompositeTransition(page)
    {
        Opacity = animation,
        Scale = new Tween(new Vector2(0.8f), Vector2.One, new CurvedAnimation(animation, BackOut)),
    };

    // Shoots a third beyond the end before it settles there.
    static float BackOut(float progress)
    {
        const float overshoot = 3.5f;
        var left = progress - 1;
        return left * left * ((overshoot + 1) * left + overshoot) + 1;
    }
}
