using Engine.Navigation;

namespace Game.ECS.Components.Navigation;

/// <summary>The actor walks on the ground. Its agent is switched on only while it travels.</summary>
public struct NavMeshAgentComponent
{
    public NavigationAgent agent;
}

/// <summary>The actor flies in straight lines.</summary>
public struct FlyingAgentComponent;

/// <summary>Sends an actor to a point, also one who is on its way elsewhere.</summary>
public struct StartNavigationRequestComponent
{
    public Vector3 endPoint;
}

public struct NavigationInProcessComponent
{
    public Vector3 endPoint;
}

/// <summary>Stops an actor where it is.</summary>
public struct ResetNavigationRequestComponent;
