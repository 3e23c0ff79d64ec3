using Engine.Hosting;
using Engine.Scenes;

namespace Engine.Cameras;

/// <summary>Places a camera so that what it follows stands in the middle of the picture, and further targets stand in it too.</summary>
public sealed class CameraFraming
{
    /// <summary>From the first target to the point that the picture's middle shows, in the world's directions.</summary>
    public Vector3 TrackedOffset { get; set; }

    /// <summary>Metres between the camera and that point.</summary>
    public float Distance { get; set; } = 5;

    /// <summary>Further targets. The camera goes back until all of them are in the picture.</summary>
    public List<Transform> Others { get; set; } = [];

    /// <summary>Room round each target, in metres.</summary>
    public float Margin { get; set; } = 1;

    internal Vector3 Place(Transform? first, Quaternion rotation, float fieldOfView)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        if (first != null)
            low = high = first.Position;
        foreach (var other in Others)
            (low, high) = (Vector3.Min(low, other.Position), Vector3.Max(high, other.Position));
        var middle = (low + high) / 2 + TrackedOffset;
        var distance = Distance;
        if (Others.Count > 0)
        {
            // The picture is narrower than high, and targets may stand side by side.
            var seenAtOneMetre = MathF.Tan(fieldOfView * MathF.PI / 360) * PortraitColumn.Size.X / PortraitColumn.Size.Y;
            distance = MathF.Max(distance, (Vector3.Distance(low, high) / 2 + Margin) / seenAtOneMetre);
        }
        return middle - Vector3.Transform(Vector3.UnitZ, rotation) * distance;
    }
}
