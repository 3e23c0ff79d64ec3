using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;

namespace Game.ECS.Systems.Movement;

/// <summary>Whoever walks is where its agent is. Its velocity only turns it.</summary>
public sealed class NavMeshSyncSystem : SystemBase
{
    // Metres a second. Ground has edges without a way down, and nobody is at their foot in no time.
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
