/*
 * Turns a few body proportions into the resting skeleton of a two-legged figure. Read takes them
 * from a line of text, with another set of measures filling the gaps; Bones places the joints from
 * them, and SizeOn tells how far the parts on a bone are enlarged. BodySolver bends the arms with
 * the same lengths, so the arm constants shape both the resting pose and the moving one. Neither
 * the joints nor the factors take Scale in.
 */
using Engine.Assets;

namespace Engine.Animation;

/// <summary>The proportions of a body on two legs, in metres. Thickness and the sizes of head, hands and feet are factors.</summary>
public sealed record BodyMeasures
{
    /// <summary>
    /// The ankle rests at this height whatever Hips is, so a change of Hips lengthens or shortens
    /// only thigh and shin.
    /// </summary>
    internal const float Ankle = 0.1f;
    internal const float UpperArm = 0.26f;
    internal const float Forearm = 0.23f;

    /// <summary>Height of the hips.</summary>
    public float Hips { get; init; } = 0.735f;

    /// <summary>Distance of a shoulder from the middle.</summary>
    public float Shoulder { get; init; } = 0.215f;

    /// <summary>Distance of a leg from the middle.</summary>
    public float Leg { get; init; } = 0.105f;

    /// <summary>Length of the arms.</summary>
    public float Arm { get; init; } = 1;

    /// <summary>Thickness of the limbs.</summary>
    public float Bulk { get; init; } = 1.26f;

    /// <summary>Size of the head.</summary>
    public float Head { get; init; } = 1.24f;

    /// <summary>Size of the hands.</summary>
    public float Hand { get; init; } = 1.28f;

    /// <summary>Size of the feet.</summary>
    public float Foot { get; init; } = 1.3f;

    /// <summary>Size of the whole figure.</summary>
    public float Scale { get; init; } = 1;

    internal static BodyMeasures Read(TextLine line, BodyMeasures from)
    {
        var read = new BodyMeasures
        {
            Hips = line.Number("hips", from.Hips),
            Shoulder = line.Number("shoulder", from.Shoulder),
            Leg = line.Number("leg", from.Leg),
            Arm = line.Number("arm", from.Arm),
            Bulk = line.Number("bulk", from.Bulk),
            Head = line.Number("head", from.Head),
            Hand = line.Number("hand", from.Hand),
            Foot = line.Number("foot", from.Foot),
            Scale = line.Number("scale", from.Scale),
        };
        // The same names as read above; a new measure needs its name in both places.
        line.End("hips", "shoulder", "leg", "arm", "bulk", "head", "hand", "foot", "scale");
        return read;
    }

    /// <summary>
    /// The order has to be that of BodyBone, because a parent is given as its number there and
    /// BodySolver finds joints by the same number. Joints are measured from the figure's origin,
    /// not from their parent.
    /// </summary>
    internal IEnumerable<Bone> Bones()
    {
        // With Hips at 0.735 and Arm at 1, the shoulder is at 1.21, the elbow at 1.21 - 0.26 =
        // 0.95 and the wrist at 0.72.
        var shoulderHeight = Hips + 0.475f;
        Bone Middle(BodyBone bone, BodyBone parent, float height) => new(Name(bone), (int)parent, new Vector3(0, height, 0));
        yield return new Bone(Name(BodyBone.Hips), -1, new Vector3(0, Hips, 0));
        yield return Middle(BodyBone.Spine, BodyBone.Hips, Hips + 0.12f);
        yield return Middle(BodyBone.Chest, BodyBone.Spine, Hips + 0.27f);
        yield return Middle(BodyBone.Head, BodyBone.Chest, Hips + 0.54f);
        // The right side has positive X. Adding 1 and 2 to the first bone works because each
        // limb's three bones follow each other in BodyBone.
        foreach (var (side, first) in ((float, BodyBone)[])[(1, BodyBone.RightArm), (-1, BodyBone.LeftArm)])
        {
            yield return Limb(first, BodyBone.Chest, Shoulder, shoulderHeight);
            yield return Limb(first + 1, first, Shoulder, shoulderHeight - UpperArm * Arm);
            yield return Limb(first + 2, first + 1, Shoulder, shoulderHeight - (UpperArm + Forearm) * Arm);
            Bone Limb(BodyBone bone, BodyBone parent, float x, float y) => new(Name(bone), (int)parent, new Vector3(side * x, y, 0));
        }
        foreach (var (side, first) in ((float, BodyBone)[])[(1, BodyBone.RightLeg), (-1, BodyBone.LeftLeg)])
        {
            yield return Limb(first, BodyBone.Hips, Hips - 0.02f);
            // The knee is a share of the hip height: 0.735 * 0.545 is about 0.40, which leaves
            // some 0.31 for the thigh and 0.30 for the shin.
            yield return Limb(first + 1, first, Hips * 0.545f);
            yield return Limb(first + 2, first + 1, Ankle);
            Bone Limb(BodyBone bone, BodyBone parent, float y) => new(Name(bone), (int)parent, new Vector3(side * Leg, y, 0));
        }
        yield return new Bone(Name(BodyBone.Weapon), (int)BodyBone.Chest, Vector3.Zero);
    }

    /// <summary>The factors by which the parts on a bone are enlarged.</summary>
    internal Vector3 SizeOn(BodyBone bone) => bone switch
    {
        BodyBone.Head => new Vector3(Head),
        BodyBone.RightHand or BodyBone.LeftHand => new Vector3(Hand),
        BodyBone.RightFoot or BodyBone.LeftFoot => new Vector3(Foot),
        BodyBone.RightArm or BodyBone.RightFore or BodyBone.LeftArm or BodyBone.LeftFore => new Vector3(Bulk, 1, Bulk),
        BodyBone.RightLeg or BodyBone.RightShin or BodyBone.LeftLeg or BodyBone.LeftShin => new Vector3(Bulk, 1, Bulk),
        _ => Vector3.One,
    };

    // "RightArm" is written "right-arm".
    static string Name(BodyBone bone)
    {
        var name = bone.ToString();
        // The comparison needs the capital letter, so small letters come last. A name without a
        // side, such as Hips, gets no hyphen.
        foreach (var side in (ReadOnlySpan<string>)["Right", "Left"])
            if (name.StartsWith(side, StringComparison.Ordinal))
                name = $"{side}-{name[side.Length..]}";
        return name.ToLowerInvariant();
    }
}
