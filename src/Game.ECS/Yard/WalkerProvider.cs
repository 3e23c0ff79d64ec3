using Engine.Navigation;

namespace Game.ECS.Yard;

/// Makes an object with a navigation agent follow the player's finger.
public sealed class WalkerProvider : Provider<WalkerComponent>
{
    protected override void OnInitialised() => Value.Agent = Object.Get<NavigationAgent>()!;
}

public struct WalkerComponent
{
    public NavigationAgent Agent;
}
