using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;

namespace Game.ECS.Systems.Movement;

/// <summary>Puts walkers where their agents are. Their velocity only turns them.</summary>
public sealed class NavMeshSyncSystem : SystemBase
{
    // Metres a second. The ground has steep edges, and a walker must not drop from them in a single frame.
    const float FastestFall = 7;

    [Inject] readonly ComponentStore<NavMeshAgentComponent> agents;
    [Inject] readonly ComponentStore<PositionComponent> positions;

    Filter walkers;

    public override void OnAwake() => walkers = World.Filter.With<NavMeshAgentComponent>().With<PositionComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var walker in walkers)
        {
            if (agents.Get(walker).agent is not { Enabled: true } agent)
                continue;
            ref var position = ref positions.Get(walker).position;
            var step = Math.Clamp(agent.Position.Y - position.Y, -FastestFall * deltaTime, FastestFall * deltaTime);
            position = agent.Position with { Y = position.Y + step };
        }
    }
}
