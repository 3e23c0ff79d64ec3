using Engine.Widgets.Animations;

namespace Engine.Widgets.Routes;

// Follows the page that stands above a route, whichever it is.
sealed class AnimationAbove(NavigatorState navigator, Route route) : IAnimation<float>
{
    public float Value => navigator.Above(route)?.Animation.Value ?? 0;
}
