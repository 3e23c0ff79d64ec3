namespace Engine.Figures;

/// How near the eye is, and so how fine a mesh must be.
enum SeenFrom
{
    /// Fewer sides, no bevels and no crumbs.
    Far,

    /// As the recipe says.
    Near,

    /// Round enough to fill the picture.
    Close,
}
