using Engine.Navigation;
using Game.ECS.Components.Movement;

namespace Game.ECS.Components.Navigation;

public static class Trips
{
    /// <summary>The agent only finds the way. The systems do the walking.</summary>
    public static void SetNavigationAgent(this World world, Entity actor, NavigationAgent agent)
    {
        (agent.Enabled, agent.MovesObject) = (false, false);
        world.Set(actor, new NavMeshAgentComponent { agent = agent });
    }

    /// <summary>Sends an actor to a point. One who stands gets going gently; one who is on its way only changes course.</summary>
    public static void StartNavigation(this World world, Entity actor, Vector3 endPoint)
    {
        world.Store<StartNavigationRequestComponent>().Set(actor, new() { endPoint = endPoint });
        if (world.Store<NavigationInProcessComponent>().Has(actor))
            return;
        world.Store<AccelerationMultComponent>().Set(actor, new() { value = 0.1f });
        world.Store<SpeedComponent>().Set(actor, default);
    }

    public static void StopNavigation(this World world, Entity actor)
    {
        world.Store<StartNavigationRequestComponent>().Remove(actor);
        if (world.Store<NavigationInProcessComponent>().Has(actor))
            world.Store<ResetNavigationRequestComponent>().Add(actor);
    }

    public static bool IsNavigating(this World world, Entity actor) =>
        world.Store<NavigationInProcessComponent>().Has(actor) || world.Store<StartNavigationRequestComponent>().Has(actor);
}
