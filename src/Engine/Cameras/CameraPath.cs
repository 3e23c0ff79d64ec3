using Engine.Scenes;

namespace Engine.Cameras;

/// <summary>A smooth line through points on which a camera can ride. A place on it is counted in points: 1.5 is half-way from the second to the third.</summary>
public sealed class CameraPath : Component
{
    const int StepsBetweenPoints = 12;

    /// <summary>The points, in the object's own space.</summary>
    public List<Vector3> Points { get; set; } = [];

    /// <summary>The place of the last point.</summary>
    public float End => MathF.Max(0, Points.Count - 1);

    /// <summary>Where in the world a place of the path is.</summary>
    public Vector3 At(float place)
    {
        if (Points.Count == 0)
            return Transform.Position;
        place = Math.Clamp(place, 0, End);
        var index = Math.Min((int)place, Math.Max(0, Points.Count - 2));
        var part = place - index;
        var (before, from, to, after) = (Point(index - 1), Point(index), Point(index + 1), Point(index + 2));
        // It leaves each point in the direction from its neighbour before to its neighbour after.
        var curve = 2 * from + (to - before) * part
            + (2 * before - 5 * from + 4 * to - after) * (part * part)
            + (3 * (from - to) + after - before) * (part * part * part);
        return Transform.Point(curve / 2);
    }

    /// <summary>The place of the path that is nearest to a point of the world.</summary>
    public float Nearest(Vector3 point)
    {
        var (nearest, least) = (0f, float.MaxValue);
        for (var step = 0; step <= End * StepsBetweenPoints; step++)
        {
            var place = (float)step / StepsBetweenPoints;
            var distance = Vector3.DistanceSquared(At(place), point);
            if (distance < least)
                (nearest, least) = (place, distance);
        }
        return nearest;
    }

    Vector3 Point(int index) => Points[Math.Clamp(index, 0, Points.Count - 1)];
}
