using Engine.Widgets.Animations;

namespace Engine.Widgets.Routes;

/// <summary>Wraps the page of a route in what moves it in and out. One animation runs with the page itself, the other with the page above it.</summary>
public delegate Widget TransitionsBuilder(BuildContext context, AnimationController animation, IAnimation<float> secondaryAnimation, Widget page);
