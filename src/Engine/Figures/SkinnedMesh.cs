using Engine.Drawing;

namespace Engine.Figures;

/// <summary>The corners and triangles of a figure or of a part of one, with the bones that move them.</summary>
sealed record SkinnedMesh(Vertex[] Vertices, BoneBlend[] Bones, int[] Indices)
{
    /// <summary>This mesh with another one hung on one of its bones. The other's root becomes that bone, its further bones follow the last own one.</summary>
    public SkinnedMesh With(SkinnedMesh other, int bone, int ownBones)
    {
        byte Moved(byte index) => (byte)(index == 0 ? bone : ownBones + index - 1);
        return new SkinnedMesh(
            [.. Vertices, .. other.Vertices],
            [.. Bones, .. other.Bones.Select(blend => new BoneBlend(Moved(blend.First), Moved(blend.Second), blend.Part))],
            [.. Indices, .. other.Indices.Select(index => index + Vertices.Length)]);
    }

    /// <summary>This mesh with some of its triangles, without corners that nobody uses.</summary>
    public SkinnedMesh Only(int[] triangles)
    {
        var numbers = new int[Vertices.Length];
        var (vertices, bones) = (new List<Vertex>(), new List<BoneBlend>());
        var indices = new int[triangles.Length];
        for (var i = 0; i < triangles.Length; i++)
        {
            ref var number = ref numbers[triangles[i]];
            if (number == 0)
            {
                vertices.Add(Vertices[triangles[i]]);
                bones.Add(Bones[triangles[i]]);
                number = vertices.Count;
            }
            indices[i] = number - 1;
        }
        return new SkinnedMesh([.. vertices], [.. bones], indices);
    }

    /// <summary>The corners as they are when the bones have moved.</summary>
    public Vertex[] Posed(ReadOnlySpan<Matrix4x4> bones)
    {
        var posed = (Vertex[])Vertices.Clone();
        for (var i = 0; i < posed.Length; i++)
        {
            var matrix = Matrix4x4.Lerp(bones[Bones[i].First], bones[Bones[i].Second], Bones[i].Part);
            posed[i].Position = Vector3.Transform(posed[i].Position, matrix);
            posed[i].Normal = Vector3.Normalize(Vector3.TransformNormal(posed[i].Normal, matrix));
        }
        return posed;
    }
}
