using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;

namespace Game.ECS.Systems.Movement;

/// Whoever walks is where its agent is. Its velocity only turns it.
public sealed class NavMeshSyncSystem : SystemBase
{
    [Inject] readonly ComponentStore<NavMeshAgentComponent> agents;
    [Inject] readonly ComponentStore<PositionComponent> positions;

    Filter walkers;

    public override void OnAwake() => walkers = World.Filter.With<NavMeshAgentComponent>().With<PositionComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var walker in walkers)
            if (agents.Get(walker).agent is { Enabled: true } agent)
                positions.Get(walker).position = agent.Position;
    }
}
