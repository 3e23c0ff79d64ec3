using Engine.Figures;

namespace Game.ECS.Systems.Units;

/// <summary>An enemy that is turned to the camera, and what that camera would see of it.</summary>
readonly record struct IntroView(Vector3 Unit, Quaternion Turn, Vector3 Eye, Quaternion Look)
{
    // What should not be hidden, as the camera sees it when the enemy is one metre away, and how many degrees it may go round the enemy for each point.
    // Below the face are hands and legs. The last rows are nearer than the enemy, where something would fill the sides of a wide picture, and right before
    // the camera, which would cut it open.
    static readonly (Vector3 Place, float Worth)[] Points =
    [
        .. Across(0.14f, 0.2f, 1, 10), .. Across(0.14f, 0.1f, 1, 500), .. Across(0.14f, 0, 1, 500), .. Across(0.14f, -0.1f, 1, 8), .. Across(0.14f, -0.2f, 1, 3),
        .. Across(0.45f, 0.05f, 0.85f, 5), .. Across(0.06f, 0.035f, 0.1f, 200), .. Across(0.06f, -0.035f, 0.1f, 200),
    ];

    public float Distance => Vector3.Distance(Eye.Flat(), Unit.Flat());

    public Vector3 Ahead => Vector3.Transform(Vector3.UnitZ, Look);

    /// <summary>The point of the enemy that is in the middle of the picture.</summary>
    public Vector3 Middle => Eye + Ahead * Distance;

    /// <summary>Whether something is in front of the camera, but nearer than the enemy.</summary>
    public bool HasBefore(Vector3 place) => Vector3.Dot(place - Eye, Ahead) is > 0 and var depth && depth < Distance;

    /// <summary>How many degrees it is worth to go round the enemy, because of what the scenery hides from here.</summary>
    public float Hidden(LiveComponents<Scenery> sceneries)
    {
        var hidden = 0f;
        foreach (var (place, worth) in Points)
            if (IsHidden(Eye + Vector3.Transform(place * Distance, Look), sceneries))
                hidden += worth;
        return hidden;
    }

    bool IsHidden(Vector3 point, LiveComponents<Scenery> sceneries)
    {
        foreach (var scenery in sceneries)
            if (scenery.IsBetween(Eye, point))
                return true;
        return false;
    }

    static IEnumerable<(Vector3 Place, float Worth)> Across(float width, float height, float depth, float worth)
    {
        // So many that no post goes unseen.
        for (var step = -6; step <= 6; step++)
            yield return (new Vector3(step * width / 6, height, depth), worth);
    }
}
