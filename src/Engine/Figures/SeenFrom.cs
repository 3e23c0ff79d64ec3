namespace Engine.Figures;

/// <summary>How near the eye is, and so how fine a mesh must be.</summary>
enum SeenFrom
{
    /// <summary>Fewer sides, no bevels and no small parts.</summary>
    Far,

    /// <summary>As the recipe says.</summary>
    Near,

    /// <summary>Round enough to fill the picture.</summary>
    Close,
}
