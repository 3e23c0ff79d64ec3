using Engine.Animation;

namespace Engine.Figures;

/// <summary>Lets a bone of the figure above it follow this object: a magazine that somebody takes out, a door, a turret.</summary>
public sealed class FigureBone : FigureFollower
{
    /// <summary>The bone's name; without one it is the name of the object.</summary>
    public string Bone { get; set; } = "";

    internal override void Lead(Figure leader, SkeletonPose pose)
    {
        var bone = leader.Model!.Skeleton.Find(Bone == "" ? Object.Name : Bone);
        if (bone >= 0 && Matrix4x4.Invert(leader.Place, out var toFigure))
            pose[bone] = new BonePose(Vector3.Transform(Transform.Position, toFigure), Quaternion.Inverse(leader.Transform.Rotation) * Transform.Rotation);
    }
}
