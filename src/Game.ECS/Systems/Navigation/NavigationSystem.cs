/*
 * Takes each actor that has a TAgent from a start request to its end point, with a new velocity
 * every frame. A start request becomes a trip if SetOut finds a way, a trip goes on until Steer
 * gives no velocity, and a reset request cuts it short. Subclasses supply the way of moving; the
 * requests and their clean-up stay here, and each ending goes through ClearNavigation.
 */
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;

namespace Game.ECS.Systems.Navigation;

/// <summary>Serves the navigation requests of all who have one kind of agent.</summary>
public abstract class NavigationSystem<TAgent> : SystemBase where TAgent : struct
{
    [Inject] protected readonly ComponentStore<StartNavigationRequestComponent> starts;
    [Inject] protected readonly ComponentStore<NavigationInProcessComponent> trips;
    [Inject] protected readonly ComponentStore<ResetNavigationRequestComponent> resets;
    [Inject] protected readonly ComponentStore<PositionComponent> positions;
    [Inject] protected readonly ComponentStore<SpeedComponent> speeds;
    [Inject] protected readonly ComponentStore<VelocityComponent> velocities;

    Filter starting;
    Filter travelling;
    Filter stopping;

    public sealed override void OnAwake()
    {
        var actors = World.Filter.With<TAgent>().With<PositionComponent>();
        starting = actors.With<StartNavigationRequestComponent>().Build();
        travelling = actors.With<NavigationInProcessComponent>().Build();
        stopping = actors.With<ResetNavigationRequestComponent>().Build();
    }

    public sealed override void OnUpdate(float deltaTime)
    {
        // Starts come before resets, so an actor that has both requests in one frame ends it
        // without a trip.
        foreach (var actor in starting)
            Start(actor);
        foreach (var actor in travelling)
            if (trips.TryGet(actor, out var trip))
                Travel(actor, trip.endPoint);
        foreach (var actor in stopping)
            ClearNavigation(actor);
    }

    /// <summary>False if there is no way to go.</summary>
    protected abstract bool SetOut(Entity actor, Vector3 from, Vector3 to);

    /// <summary>The velocity with which the trip goes on; none when it is over.</summary>
    protected abstract Vector3? Steer(Entity actor, Vector3 wayLeft, float speed);

    /// <summary>
    /// Runs at each ending, also when SetOut has failed, so it must bear an actor that never set
    /// out.
    /// </summary>
    protected virtual void Halt(Entity actor) { }

    void Start(Entity actor)
    {
        var endPoint = starts.Get(actor).endPoint;
        starts.Remove(actor);
        if (SetOut(actor, positions.Get(actor).position, endPoint))
            trips.Set(actor, new() { endPoint = endPoint });
        else
            ClearNavigation(actor);
    }

    /// <summary>
    /// Steer gets the whole way left, not a direction: from (2, 0, 0) to (5, 0, 0) it is (3, 0, 0).
    /// A zero velocity keeps the trip alive; only null ends it.
    /// </summary>
    void Travel(Entity actor, Vector3 endPoint)
    {
        if (Steer(actor, endPoint - positions.Get(actor).position, speeds.Get(actor).value) is { } velocity)
            velocities.Set(actor, new() { velocity = velocity });
        else
            ClearNavigation(actor);
    }

    void ClearNavigation(Entity actor)
    {
        Halt(actor);
        starts.Remove(actor);
        trips.Remove(actor);
        resets.Remove(actor);
        velocities.Remove(actor);
    }
}
