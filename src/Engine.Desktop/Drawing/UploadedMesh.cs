using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// A mesh in the memory of the graphics card.
sealed unsafe class UploadedMesh : IDisposable
{
    // The library counts corners with 16 bits, so a large mesh is cut into pieces.
    const int MostCorners = 65000;

    readonly List<Raylib_cs.Mesh> pieces = [];

    public UploadedMesh(MeshData data)
    {
        Middle = (data.Min + data.Max) / 2;
        Extent = (data.Max - data.Min) / 2;
        Radius = Extent.Length();

        var numbers = new Dictionary<int, ushort>();
        var indices = new List<ushort>();
        for (var i = 0; i < data.Indices.Count; i++)
        {
            if (!numbers.TryGetValue(data.Indices[i], out var number))
                numbers[data.Indices[i]] = number = (ushort)numbers.Count;
            indices.Add(number);
            if (i % 3 == 2 && numbers.Count > MostCorners)
                Upload(data, numbers, indices);
        }
        Upload(data, numbers, indices);
    }

    public Vector3 Middle { get; }

    /// Half its width, height and depth.
    public Vector3 Extent { get; }

    public float Radius { get; }

    /// The last frame that showed it.
    public int LastFrame { get; set; }

    public void Draw(Paint paint, Matrix4x4 place, Matrix4x4[]? bones = null)
    {
        foreach (var piece in pieces)
            paint.Draw(piece, place, bones);
    }

    public void Dispose()
    {
        foreach (var piece in pieces)
            Raylib.UnloadMesh(piece);
    }

    void Upload(MeshData data, Dictionary<int, ushort> numbers, List<ushort> indices)
    {
        if (indices.Count == 0)
            return;
        var mesh = new Raylib_cs.Mesh(numbers.Count, indices.Count / 3);
        mesh.AllocVertices();
        mesh.AllocNormals();
        mesh.AllocTexCoords();
        mesh.AllocColors();
        mesh.AllocIndices();
        if (data.Bones.Count > 0)
            AddBones(ref mesh, data, numbers);
        foreach (var (index, number) in numbers)
        {
            var vertex = data.Vertices[index];
            mesh.VerticesAs<Vector3>()[number] = vertex.Position;
            mesh.NormalsAs<Vector3>()[number] = vertex.Normal;
            mesh.TexCoordsAs<Vector2>()[number] = new Vector2(vertex.Gloss, vertex.Glow);
            mesh.ColorsAs<Color>()[number] = new Color(vertex.Colour.R, vertex.Colour.G, vertex.Colour.B, (byte)(vertex.Openness * 255));
        }
        // Meshes have their triangles clockwise, the graphics card wants them the other way.
        for (var i = 0; i < indices.Count; i += 3)
            (mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]) = (indices[i], indices[i + 2], indices[i + 1]);
        Raylib.UploadMesh(ref mesh, false);
        pieces.Add(mesh);
        numbers.Clear();
        indices.Clear();
    }

    // The library frees this memory together with the mesh.
    static void AddBones(ref Raylib_cs.Mesh mesh, MeshData data, Dictionary<int, ushort> numbers)
    {
        mesh.BoneIds = (byte*)Raylib.MemAlloc((uint)numbers.Count * 4);
        mesh.BoneWeights = (float*)Raylib.MemAlloc((uint)(numbers.Count * sizeof(Vector4)));
        foreach (var (index, number) in numbers)
        {
            var bones = data.Bones[index];
            mesh.BoneIds[number * 4] = bones.First;
            mesh.BoneIds[number * 4 + 1] = bones.Second;
            ((Vector4*)mesh.BoneWeights)[number] = new Vector4(1 - bones.Part, bones.Part, 0, 0);
        }
    }
}
