namespace Engine.Animation;

/// <summary>Where a bone is and how it is turned, in the space of its figure.</summary>
public record struct BonePose(Vector3 Position, Quaternion Turn)
{
    /// <summary>A point that is given from the bone's joint.</summary>
    public readonly Vector3 Point(Vector3 local) => Position + Vector3.Transform(local, Turn);
}
