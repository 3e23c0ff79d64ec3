using Engine.Drawing.Shapes;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Shows a solid thing that is put together from shapes.</summary>
public sealed class Mesh : Component
{
    MeshData? data;

    /// <summary>What the thing is made of. It is read when the thing is first drawn.</summary>
    public List<Shape> Shapes { get; set; } = [];

    /// <summary>Whether a thin dark line runs round the thing: for units and cover, which must stand out.</summary>
    public bool Outlined { get; set; }

    /// <summary>Whether the thing throws a shadow. Floors need none.</summary>
    public bool CastsShadow { get; set; } = true;

    /// <summary>Light, line and transparency of an effect, or nothing.</summary>
    public Coat? Coat { get; set; }

    /// <summary>The finished mesh.</summary>
    public MeshData Data => data ??= MeshData.Of(Shapes);
}
