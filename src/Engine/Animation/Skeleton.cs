namespace Engine.Animation;

/// <summary>The bones of a figure, parents before their children.</summary>
public sealed class Skeleton
{
    /// <summary>The most bones that the shaders have room for.</summary>
    public const int MostBones = 32;

    /// <summary>The joints of the bones that are added to a body, or to the root of a thing, count from their parents' joints.</summary>
    internal Skeleton(BodyMeasures? body, IEnumerable<Bone> more)
    {
        Body = body;
        List<Bone> bones = [.. body?.Bones() ?? [new Bone("root", -1, Vector3.Zero)]];
        foreach (var bone in more)
            bones.Add(bone with { Joint = bones[bone.Parent].Joint + bone.Joint * (bone.Grows ? SizeOn(body, bone.Parent) : Vector3.One) });
        Bones = bones;
        Joints = [.. bones.Select(bone => bone.Joint)];
    }

    /// <summary>All bones.</summary>
    public IReadOnlyList<Bone> Bones { get; }

    /// <summary>The proportions of a body on two legs; none for machines and things.</summary>
    public BodyMeasures? Body { get; }

    /// <summary>Where the bones begin in the resting pose.</summary>
    internal Vector3[] Joints { get; }

    /// <summary>The factors by which the parts on a bone are enlarged.</summary>
    internal Vector3 SizeOn(int bone) => SizeOn(Body, Bones[bone].Grows ? Bones[bone].Parent : bone);

    /// <summary>The index of a bone, or -1.</summary>
    public int Find(string name)
    {
        for (var i = 0; i < Bones.Count; i++)
            if (Bones[i].Name == name)
                return i;
        return -1;
    }

    static Vector3 SizeOn(BodyMeasures? body, int bone) => body?.SizeOn((BodyBone)bone) ?? Vector3.One;
}
