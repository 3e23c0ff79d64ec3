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

        // The corners of the piece in hand, and which number each corner of the mesh has among them, plus one.
        var corners = new List<int>(Math.Min(data.Vertices.Count, MostCorners + 3));
        var numbers = new ushort[data.Vertices.Count];
        var first = 0;
        for (var i = 0; i < data.Indices.Count; i++)
        {
            var corner = data.Indices[i];
            if (numbers[corner] == 0)
            {
                corners.Add(corner);
                numbers[corner] = (ushort)corners.Count;
            }
            if (i % 3 == 2 && (corners.Count > MostCorners || i == data.Indices.Count - 1))
            {
                Upload(data, corners, numbers, first, i + 1 - first);
                corners.Clear();
                Array.Clear(numbers);
                first = i + 1;
            }
        }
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

    void Upload(MeshData data, List<int> corners, ushort[] numbers, int firstIndex, int indexCount)
    {
        var mesh = new Raylib_cs.Mesh(corners.Count, indexCount / 3);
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
        for (var i = 0; i < indexCount; i += 3)
            (mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]) = (NumberAt(i), NumberAt(i + 2), NumberAt(i + 1));
        Raylib.UploadMesh(ref mesh, false);
        pieces.Add(mesh);

        ushort NumberAt(int index) => (ushort)(numbers[data.Indices[firstIndex + index]] - 1);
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
}
