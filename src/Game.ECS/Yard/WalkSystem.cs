/*
 * Turns walk requests into destinations for the agents of all walkers. World has to be set before
 * OnAwake, which gets the channel, store and filter that OnUpdate and Send use.
 */
namespace Game.ECS.Yard;

/// Sends every walker to the place that was asked for last, and puts the mark there.
public sealed class WalkSystem(SceneObject mark) : ISystem
{
    RequestChannel<WalkRequest> requests = null!;
    ComponentStore<WalkerComponent> walkers = null!;
    Filter walking = null!;

    public World World { get; set; } = null!;

    public void OnAwake()
    {
        requests = World.Requests<WalkRequest>();
        walkers = World.Store<WalkerComponent>();
        walking = World.Filter.With<WalkerComponent>().Build();
    }

    public void OnUpdate(float deltaTime)
    {
        // Several requests in one update are sent in turn, each replacing the destination before
        // it.
        foreach (ref readonly var request in requests.Consume())
            Send(request);
    }

    public void Dispose() { }

    void Send(in WalkRequest request)
    {
        // Moved before it is switched on, so the mark doesn't show up at its old place.
        mark.Transform.Position = request.Point;
        mark.Active = true;
        foreach (var entity in walking)
            walkers.Get(entity).Agent.SetDestination(request.Point);
    }
}
