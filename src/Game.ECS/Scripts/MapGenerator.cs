using Engine.Hosting;
using Engine.Navigation;

namespace Game.ECS.Scripts;

/// <summary>Puts a battle's street together: one of several pieces near the heroes, one in the middle and one far away.</summary>
public sealed class MapGenerator : Component
{
    const string LOG_TAG = "[Map Generation]";
    const double SlowBuild = 5;

    public NavigationSurface surface;
    public SceneObject content;
    public SceneObject[]? additionalObjects;
    public List<SceneObject> nearSegments = [];
    public List<SceneObject> midSegments = [];
    public List<SceneObject> farSegments = [];

    /// <summary>Whether the ground to walk on was built with the scene.</summary>
    public bool staticNavMesh;

    public int NearSegmentsCount => nearSegments.Count;

    public int MidSegmentsCount => midSegments.Count;

    public int FarSegmentsCount => farSegments.Count;

    public void Generate(int near, int mid, int far)
    {
        Show(near, mid, far);
        if (staticNavMesh)
            Log.Info($"{LOG_TAG} Nav Mesh Building is ready (static)");
        else
            StopwatchDebugUtility.Perform($"{LOG_TAG} Nav Mesh Building started...", $"{LOG_TAG} Nav Mesh Building is ready", () => surface.Build(), SlowBuild);
    }

    public void Show(int near, int mid, int far)
    {
        content.Active = true;
        Show(nearSegments, near);
        Show(midSegments, mid);
        Show(farSegments, far);
        foreach (var additional in additionalObjects ?? [])
            additional.Active = true;
    }

    public void Cleanup()
    {
        foreach (var hidden in nearSegments.Concat(midSegments).Concat(farSegments).Concat(additionalObjects ?? []))
            hidden.Active = false;
        content.Active = false;
    }

    // Saved choices may be one too high.
    static void Show(List<SceneObject> segments, int index)
    {
        if (segments.Count > 0)
            segments[Math.Clamp(index, 0, segments.Count - 1)].Active = true;
    }
}
