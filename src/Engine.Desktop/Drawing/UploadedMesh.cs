using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A mesh in the memory of the graphics card.</summary>
sealed unsafe class UploadedMesh : IDisposable
{
    // The library counts corners with 16 bits, and at worst each triangle has three of its own.
    const int MostTriangles = ushort.MaxValue / 3;

    // Scenery is cut into parts, because a camera never sees all of it. Smaller ones would cost more than they save.
    const int MostTrianglesOfPart = 2500;

    readonly List<Part> parts = [];

    public UploadedMesh(MeshData data)
    {
        Middle = (data.Min + data.Max) / 2;
        Extent = (data.Max - data.Min) / 2;
        Radius = Extent.Length();

        var triangles = new int[data.Indices.Count / 3];
        for (var i = 0; i < triangles.Length; i++)
            triangles[i] = i;
        Cut(data, triangles, new ushort[data.Vertices.Count]);
    }

    public Vector3 Middle { get; }

    /// <summary>Half its width, height and depth.</summary>
    public Vector3 Extent { get; }

    public float Radius { get; }

    /// <summary>The last frame that showed it.</summary>
    public int LastFrame { get; set; }

    public void Draw(Paint paint, Matrix4x4 place, Matrix4x4[]? bones = null)
    {
        foreach (var part in parts)
            paint.Draw(part.Mesh, place, bones);
    }

    /// <summary>Draws only the parts that may be in the picture.</summary>
    public void Draw(Paint paint, Matrix4x4 place, in Eye eye)
    {
        foreach (var part in parts)
            if (parts.Count == 1 || eye.Sees(Vector3.Transform(part.Middle, place), ExtentIn(place, part.Extent)))
                paint.Draw(part.Mesh, place);
    }

    /// <summary>Half of the upright box in the world that holds a box of the mesh.</summary>
    public static Vector3 ExtentIn(Matrix4x4 place, Vector3 extent) =>
        Vector3.Abs(Vector3.TransformNormal(new Vector3(extent.X, 0, 0), place))
        + Vector3.Abs(Vector3.TransformNormal(new Vector3(0, extent.Y, 0), place))
        + Vector3.Abs(Vector3.TransformNormal(new Vector3(0, 0, extent.Z), place));

    public void Dispose()
    {
        foreach (var part in parts)
            Raylib.UnloadMesh(part.Mesh);
    }

    // Halves the room that the triangles take until few enough are left.
    void Cut(MeshData data, Span<int> triangles, ushort[] numbers)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var triangle in triangles)
            (low, high) = (Vector3.Min(low, MiddleOf(triangle)), Vector3.Max(high, MiddleOf(triangle)));
        var room = high - low;
        var (axis, least) = room.X > MathF.Max(room.Y, room.Z) ? (Vector3.UnitX, low.X) : room.Y > room.Z ? (Vector3.UnitY, low.Y) : (Vector3.UnitZ, low.Z);
        var half = least + Vector3.Dot(room, axis) / 2;

        var first = 0;
        if (triangles.Length > (data.Bones.Count > 0 ? MostTriangles : MostTrianglesOfPart))
            for (var i = 0; i < triangles.Length; i++)
                if (Vector3.Dot(MiddleOf(triangles[i]), axis) < half)
                {
                    (triangles[first], triangles[i]) = (triangles[i], triangles[first]);
                    first++;
                }
        if (first == 0 && triangles.Length <= MostTriangles)
        {
            triangles.Sort(); // neighbours share corners
            Upload(data, triangles, numbers);
            return;
        }
        // Triangles that are all in one place can only be halved by number.
        if (first == 0)
            first = triangles.Length / 2;
        Cut(data, triangles[..first], numbers);
        Cut(data, triangles[first..], numbers);

        Vector3 MiddleOf(int triangle)
        {
            var (vertices, indices) = (data.Vertices, data.Indices);
            return (vertices[indices[triangle * 3]].Position + vertices[indices[triangle * 3 + 1]].Position + vertices[indices[triangle * 3 + 2]].Position) / 3;
        }
    }

    void Upload(MeshData data, Span<int> triangles, ushort[] numbers)
    {
        // The corners of this part, and which number each corner of the whole mesh has among them, plus one.
        var corners = new List<int>(triangles.Length * 3);
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var triangle in triangles)
            for (var i = triangle * 3; i < triangle * 3 + 3; i++)
                if (data.Indices[i] is var corner && numbers[corner] == 0)
                {
                    corners.Add(corner);
                    numbers[corner] = (ushort)corners.Count;
                    var position = data.Vertices[corner].Position;
                    (low, high) = (Vector3.Min(low, position), Vector3.Max(high, position));
                }

        var mesh = new Raylib_cs.Mesh(corners.Count, triangles.Length);
        mesh.AllocVertices();
        mesh.AllocNormals();
        mesh.AllocTexCoords();
        mesh.AllocColors();
        mesh.AllocIndices();
        if (data.Bones.Count > 0)
            AddBones(ref mesh, data, corners);
        for (var i = 0; i < corners.Count; i++)
        {
            var vertex = data.Vertices[corners[i]];
            ((Vector3*)mesh.Vertices)[i] = vertex.Position;
            ((Vector3*)mesh.Normals)[i] = vertex.Normal;
            ((Vector2*)mesh.TexCoords)[i] = new Vector2(vertex.Gloss, vertex.Glow);
            ((Color*)mesh.Colors)[i] = new Color(vertex.Colour.R, vertex.Colour.G, vertex.Colour.B, (byte)(vertex.Openness * 255));
        }
        // Meshes have their triangles clockwise, the graphics card wants them the other way.
        for (var i = 0; i < triangles.Length; i++)
            (mesh.Indices[i * 3], mesh.Indices[i * 3 + 1], mesh.Indices[i * 3 + 2]) = (NumberAt(triangles[i] * 3), NumberAt(triangles[i] * 3 + 2), NumberAt(triangles[i] * 3 + 1));
        Raylib.UploadMesh(ref mesh, false);
        parts.Add(new Part(mesh, (low + high) / 2, (high - low) / 2));
        foreach (var corner in corners)
            numbers[corner] = 0;

        ushort NumberAt(int index) => (ushort)(numbers[data.Indices[index]] - 1);
    }

    // The library frees this memory together with the mesh.
    static void AddBones(ref Raylib_cs.Mesh mesh, MeshData data, List<int> corners)
    {
        mesh.BoneIds = (byte*)Raylib.MemAlloc((uint)corners.Count * 4);
        mesh.BoneWeights = (float*)Raylib.MemAlloc((uint)(corners.Count * sizeof(Vector4)));
        for (var i = 0; i < corners.Count; i++)
        {
            var bones = data.Bones[corners[i]];
            mesh.BoneIds[i * 4] = bones.First;
            mesh.BoneIds[i * 4 + 1] = bones.Second;
            ((Vector4*)mesh.BoneWeights)[i] = new Vector4(1 - bones.Part, bones.Part, 0, 0);
        }
    }

    readonly record struct Part(Raylib_cs.Mesh Mesh, Vector3 Middle, Vector3 Extent);
}
