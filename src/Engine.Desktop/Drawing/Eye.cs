using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A place from which the scene is drawn: the player's, or the sun's for the shadows.</summary>
readonly struct Eye
{
    readonly Matrix4x4 view;
    readonly Matrix4x4 projection;

    /// <summary>Depth of the projection runs from 0 to 1.</summary>
    public Eye(Matrix4x4 view, Matrix4x4 projection)
    {
        this.view = view;
        // The graphics card wants depth from -1 to 1.
        projection.M13 = projection.M13 * 2 - projection.M14;
        projection.M23 = projection.M23 * 2 - projection.M24;
        projection.M33 = projection.M33 * 2 - projection.M34;
        projection.M43 = projection.M43 * 2 - projection.M44;
        this.projection = projection;
        ToPicture = view * projection;
    }

    /// <summary>Takes the world to the picture, which runs from -1 to 1 in all directions.</summary>
    public Matrix4x4 ToPicture { get; }

    public void Begin()
    {
        Raylib.BeginMode3D(new Camera3D(Vector3.One, Vector3.Zero, Vector3.UnitY, 45, CameraProjection.Perspective));
        Rlgl.SetMatrixModelView(Matrix4x4.Transpose(view));
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(projection));
    }

    public void End() => Raylib.EndMode3D();

    /// <summary>Whether any of a ball may be in the picture.</summary>
    public bool Sees(Vector3 middle, float radius) => Sees(middle, Vector3.Zero, radius);

    /// <summary>Whether any of an upright box may be in the picture.</summary>
    public bool Sees(Vector3 middle, Vector3 extent) => Sees(middle, extent, 0);

    bool Sees(Vector3 middle, Vector3 extent, float radius)
    {
        var m = ToPicture;
        return IsInside(m.M11, m.M21, m.M31, m.M41, 1) && IsInside(m.M11, m.M21, m.M31, m.M41, -1)
            && IsInside(m.M12, m.M22, m.M32, m.M42, 1) && IsInside(m.M12, m.M22, m.M32, m.M42, -1)
            && IsInside(m.M13, m.M23, m.M33, m.M43, 1) && IsInside(m.M13, m.M23, m.M33, m.M43, -1);

        // One border of the picture is a plane in the world.
        bool IsInside(float x, float y, float z, float offset, float side)
        {
            var normal = new Vector3(m.M14 + side * x, m.M24 + side * y, m.M34 + side * z);
            return Vector3.Dot(normal, middle) + m.M44 + side * offset > -radius * normal.Length() - Vector3.Dot(Vector3.Abs(normal), extent);
        }
    }
}
