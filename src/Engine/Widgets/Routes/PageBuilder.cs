using Engine.Widgets.Animations;

namespace Engine.Widgets.Routes;

/// <summary>Builds the page of a route. One animation runs with the page itself, the other with the page above it.</summary>
public delegate Widget PageBuilder(BuildContext context, AnimationController animation, IAnimation<float> secondaryAnimation);
