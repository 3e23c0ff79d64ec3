/*
 * Controls one railway camera and the numbered cameras at the points; its update does nothing, and
 * callers drive each step. SetupTarget ties the camera to a hero, EnableCamera shows it,
 * NeedSwitchOnPointCamera tells when to change over, and TrySwitchToLookPointCamera hands the
 * picture to a point's camera. DisableCamera resets both kinds. The handover works through
 * priorities: the camera to be shown gets a very high one and the other gets 0.
 */
using Engine.Cameras;
using Engine.Hosting;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Navigation;

namespace Game.ECS.Systems.Camera;

/// <summary>Has a camera ride beside the hero on the way to the next zone, until the camera that waits there takes over.</summary>
public sealed class RailwayCameraSystem : SystemBase
{
    const int AboveAllOthers = 10000;

    [Inject] readonly ComponentStore<RailwayCameraTargetMarker> markers;
    [Inject] readonly ComponentStore<RailwayCameraTrackPoint> trackPoints;
    [Inject] readonly ComponentStore<PointsCameras> pointCameras;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroStates.Patrol> patrols;
    [Inject] readonly ComponentStore<TransformComponent> transforms;
    [Inject] readonly ComponentStore<StartNavigationRequestComponent> departures;
    [Inject] readonly ComponentStore<NavigationInProcessComponent> trips;

    SingletonFilter<RailwayCameraComponent> railway;
    Filter travellers;

    public override void OnAwake()
    {
        railway = World.FilterSingleton<RailwayCameraComponent>();
        travellers = World.Filter.With<RailwayCameraTargetMarker>().With<HeroStates.Patrol>().Build();
        DisableCamera();
    }

    public override void OnUpdate(float deltaTime) { }

    public void EnableCamera() => Show(true);

    public void DisableCamera()
    {
        if (!railway.IsValid)
            return;
        Show(false);
        markers.Remove(railway.Instance.targetEntity);
        // A point's camera may still hold the priority that TrySwitchToLookPointCamera gave it,
        // and would otherwise keep it after the ride.
        foreach (var camera in PointCameras.Values)
            camera.Priority = 0;
    }

    public bool TryGetRailwayTarget(out RailwayCameraTargetMarker marker)
    {
        // Needs a hero with both the marker and the patrol state; if there are several, the
        // filter's first one counts.
        marker = travellers.IsEmpty ? default : markers.Get(travellers.First());
        return !travellers.IsEmpty;
    }

    /// <summary>The hero whom the camera goes with, or went with last.</summary>
    public Entity GetTargetEntityId() => railway.IsValid ? railway.Instance.targetEntity : Entity.Invalid;

    /// <summary>Whether the camera is ready to go with a hero.</summary>
    public bool SetupTarget(Entity hero, float thresholdExitValue)
    {
        // A hero that isn't live or has no transform is logged as an error; a missing railway only
        // gives false.
        if (!World.IsLive(hero))
            Log.Error("Invalid target");
        else if (!transforms.Has(hero))
            Log.Error("Transform component on target not exist");
        else if (railway.IsValid)
        {
            Follow(ref railway.Instance, hero);
            // Set on each call, even when Follow returns early because the hero is the same.
            railway.Instance.thresholdExitValue = thresholdExitValue;
            return true;
        }
        return false;
    }

    /// <summary>Whether the hero is near the goal, or got there without walking.</summary>
    public bool NeedSwitchOnPointCamera()
    {
        if (!railway.IsValid)
            return false;
        ref readonly var rail = ref railway.Instance;
        // The order matters: a start request on the hero answers true at once, a running trip is
        // judged by distance, and without a trip the patrol state decides. With a threshold of 3,
        // a hero 5 away from the end point gives false and one 2.9 away gives true.
        if (departures.Has(rail.targetEntity))
            return true;
        return trips.TryGet(rail.targetEntity, out var trip)
            ? Vector3.Distance(trip.endPoint, heroes.Get(rail.targetEntity).position) < rail.thresholdExitValue
            : patrols.Has(rail.targetEntity);
    }

    public bool TrySwitchToLookPointCamera(int pointNumber)
    {
        // Without a railway PointCameras is empty, so this lookup also guards the use of
        // railway.Instance below.
        if (!PointCameras.TryGetValue(pointNumber, out var camera))
            return false;
        camera.Priority = AboveAllOthers;
        // Only the priority drops here; the camera's object stays active until DisableCamera.
        railway.Instance.camera.Priority = 0;
        return true;
    }

    /// <summary>Also when the hero has fallen on the way.</summary>
    public bool IsPatrolEnded() => railway.IsValid && !patrols.Has(railway.Instance.targetEntity);

    Dictionary<int, VirtualCamera> PointCameras => railway.IsValid ? pointCameras.Get(railway.Entity).cameras ?? [] : [];

    void Show(bool isShown)
    {
        if (!railway.IsValid)
            return;
        var camera = railway.Instance.camera;
        camera.Priority = isShown ? AboveAllOthers : 0;
        camera.Object.Active = isShown;
    }

    // It keeps its place on the rails for the next stretch.
    void Follow(ref RailwayCameraComponent rail, Entity hero)
    {
        if (rail.targetEntity == hero)
            return;
        rail.targetEntity = hero;
        rail.camera.Follow = rail.camera.LookAt = trackPoints.Get(hero).transform;
        rail.camera.Dolly?.PathPosition = 0;
    }
}
