using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A solid thing that stands in the scene now. The lower the tint's alpha, the more the thing glows from a hit.</summary>
readonly record struct SolidItem(UploadedMesh Mesh, UploadedMesh FarMesh, Matrix4x4 Place, Vector3 Middle, float Radius)
{
    public bool Outlined { get; init; }

    public Colour Halo { get; init; }

    public bool CastsShadow { get; init; }

    public bool TakesShadow { get; init; } = true;

    public Color Tint { get; init; } = Color.White;

    public Coat? Coat { get; init; }

    public bool IsClear => Coat is { Opacity: < 1 };

    /// <summary>None for a thing that keeps its form.</summary>
    public Matrix4x4[]? Bones { get; init; }
}
