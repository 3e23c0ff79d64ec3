using Game.ECS.Components.Navigation;

namespace Game.ECS.Systems.Navigation;

/// <summary>Leads walkers round what stands in the street, as near to their goal as one can get.</summary>
public sealed class NavMeshNavigationSystem : NavigationSystem<NavMeshAgentComponent>
{
    [Inject] readonly ComponentStore<NavMeshAgentComponent> agents;

    protected override bool SetOut(Entity actor, Vector3 from, Vector3 to)
    {
        var agent = agents.Get(actor).agent;
        if (!agent.Enabled)
        {
            (agent.MovesObject, agent.Enabled) = (false, true);
            agent.Warp(from);
        }
        agent.Speed = speeds.Get(actor).value;
        return agent.SetDestination(to);
    }

    protected override Vector3? Steer(Entity actor, Vector3 wayLeft, float speed)
    {
        var agent = agents.Get(actor).agent;
        agent.Speed = speed;
        // An actor who has stepped off an edge arrives only after landing.
        var isInTheAir = MathF.Abs(positions.Get(actor).position.Y - agent.Position.Y) > 0.05f;
        return isInTheAir || agent.RemainingDistance >= agent.StoppingDistance + 0.1f ? agent.Velocity : null;
    }

    protected override void Halt(Entity actor) => agents.Get(actor).agent.Enabled = false;
}
