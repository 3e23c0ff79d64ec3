using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Drawing;
using Engine.Scenes;

namespace Velmora.Scripts;

/// <summary>Nothing in this game uses it. Shows a solid thing of the world in the interface, as large as it fits.</summary>
public sealed class UIMesh : Element
{
    // Light from the upper left, in front of the thing.
    static readonly Vector3 ToLight = Vector3.Normalize(new Vector3(-0.4f, 0.8f, -0.6f));

    readonly List<Face> faces = [];
    MeshData? sourceMesh;

    /// <summary>How the thing is turned, in degrees about each axis.</summary>
    public Vector3 RotationAngles
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            faces.Clear();
        }
    }

    /// <summary>Shows a mesh, or nothing.</summary>
    public void SetMesh(MeshData? mesh)
    {
        if (sourceMesh == mesh)
            return;
        sourceMesh = mesh;
        faces.Clear();
    }

    /// <summary>Shows the first mesh of a prefab.</summary>
    public void SetMesh(Prefab? prefab)
    {
        var made = prefab?.Instantiate();
        SetMesh(made?.GetInChildren<Mesh>()?.Data);
        made?.Destroy();
    }

    /// <inheritdoc/>
    protected override void Paint(CanvasPainter painter)
    {
        base.Paint(painter);
        if (sourceMesh == null)
            return;
        if (faces.Count == 0)
            Turn(sourceMesh);
        var extent = sourceMesh.Max - sourceMesh.Min;
        var scale = MathF.Min(Frame.Width / extent.X, Frame.Height / extent.Y);
        var centre = Frame.Size / 2;
        foreach (var face in faces)
            painter.Triangle(
                centre + face.A.Place * scale, centre + face.B.Place * scale, centre + face.C.Place * scale, face.A.Colour, face.B.Colour, face.C.Colour);
    }

    // The canvas knows no depth, so what is farther away is drawn first.
    void Turn(MeshData mesh)
    {
        var radians = RotationAngles * (MathF.PI / 180);
        var rotation = Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
        Corner[] corners = [.. mesh.Vertices.Select(vertex => TurnCorner(vertex, (mesh.Min + mesh.Max) / 2, rotation))];
        for (var i = 0; i < mesh.Indices.Count; i += 3)
        {
            var face = new Face(corners[mesh.Indices[i]], corners[mesh.Indices[i + 1]], corners[mesh.Indices[i + 2]]);
            if (face.IsSeen)
                faces.Add(face);
        }
        faces.Sort(static (one, other) => other.Depth.CompareTo(one.Depth));
    }

    static Corner TurnCorner(Vertex vertex, Vector3 centre, Quaternion rotation)
    {
        var place = Vector3.Transform(vertex.Position - centre, rotation);
        var light = Vector3.Dot(Vector3.Transform(vertex.Normal, rotation), ToLight);
        return new Corner(new Vector2(place.X, place.Y), place.Z, vertex.Colour.Shade(0.8f + 0.35f * light));
    }

    readonly record struct Corner(Vector2 Place, float Depth, Colour Colour);

    readonly record struct Face(Corner A, Corner B, Corner C)
    {
        // The farthest corner counts, so that large faces come before the fittings on them.
        public float Depth => MathF.Max(A.Depth, MathF.Max(B.Depth, C.Depth));

        // Corners run clockwise on the side that looks at the player.
        public bool IsSeen
        {
            get
            {
                var (one, other) = (B.Place - A.Place, C.Place - A.Place);
                return one.X * other.Y - one.Y * other.X < 0;
            }
        }
    }
}
