using Engine.Scenes;

namespace Engine.Cameras;

/// <summary>Lets a camera ride on a path, either by hand or beside what it follows.</summary>
public sealed class CameraDolly
{
    /// <summary>The path; without one the camera stands where it would otherwise.</summary>
    public CameraPath? Path { get; set; }

    /// <summary>The camera's place on the path.</summary>
    public float PathPosition { get; set; }

    /// <summary>Whether the camera rides to the place that is nearest to its target.</summary>
    public bool FollowsTarget { get; set; }

    /// <summary>Points of the path by which the camera stays behind what it follows.</summary>
    public float Behind { get; set; }

    /// <summary>Points of the path that the camera passes in a second at most.</summary>
    public float Speed { get; set; } = 1;

    internal Vector3 Ride(Transform? target, float deltaTime)
    {
        if (FollowsTarget && target != null)
        {
            var way = MathF.Max(0, Path!.Nearest(target.Position) - Behind) - PathPosition;
            PathPosition += Math.Clamp(way, -Speed * deltaTime, Speed * deltaTime);
        }
        return Path!.At(PathPosition);
    }
}
