/*
 * Lays pieces in a straight row along this object's forward axis, shows only those near a position
 * and can build a navigation mesh over them. Generate fills generatedSegments, and UpdateCulling
 * and Cleanup work from that list.
 */
using Engine.Navigation;

namespace Game.ECS.Scripts;

/// <summary>Lays out the hub's long road, piece after piece.</summary>
public sealed class TunnelMapGenerator : Component
{
    const string LogTag = "[Tunnel Map Generation]";
    const double SlowBuild = 5;

    public NavigationSurface surface;
    public Prefab[] segmentPrefabs = [];

    /// <summary>The way from one piece to the next.</summary>
    public float stepOffset;

    /// <summary>In degrees.</summary>
    public Vector3 segmentRotation;

    public bool useStaticNavMesh;
    public List<SceneObject> generatedSegments = [];

    /// <summary>
    /// Removes the old row first, so a second call replaces it.
    /// </summary>
    public void Generate()
    {
        Cleanup();
        generatedSegments = [];
        var radians = segmentRotation * (MathF.PI / 180);
        var rotation = Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
        // With a stepOffset of 10, the pieces stand 0, 10 and 20 along Forward.
        for (var i = 0; i < segmentPrefabs.Length; i++)
            generatedSegments.Add(segmentPrefabs[i].Instantiate(Transform.Position + Transform.Forward * (stepOffset * i), rotation, Object));

        if (!useStaticNavMesh)
            StopwatchDebugUtility.Perform($"{LogTag} Nav Mesh Building started...", $"{LogTag} Nav Mesh Building is ready", () => surface.Build(), SlowBuild);
    }

    public void Cleanup()
    {
        foreach (var segment in generatedSegments)
            segment.Destroy();
        generatedSegments.Clear();
    }

    /// <summary>Only what is near to a position is shown, whatever its height.</summary>
    public void UpdateCulling(Vector3 position, float cullingRadius)
    {
        foreach (var segment in generatedSegments)
        {
            var way = segment.Transform.Position - position;
            // Squares are compared, which spares a root: 3 and 4 away at a radius of 5 gives 25 <=
            // 25, so the edge still counts as near.
            segment.Active = way.X * way.X + way.Z * way.Z <= cullingRadius * cullingRadius;
        }
    }
}
