using Engine.Navigation;

namespace Game.ECS.Components.Navigation;

/// The actor walks on the ground. Its agent is switched on only while it travels.
public struct NavMeshAgentComponent
{
    public NavigationAgent agent;
}

/// The actor flies in straight lines.
public struct FlyingAgentComponent;

/// Sends an actor to a point, also one who is on its way elsewhere.
public struct StartNavigationRequestComponent
{
    public Vector3 endPoint;
}

public struct NavigationInProcessComponent
{
    public Vector3 endPoint;
}

/// Stops an actor where it is.
public struct ResetNavigationRequestComponent;
