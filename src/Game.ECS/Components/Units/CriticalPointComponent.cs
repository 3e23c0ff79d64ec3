namespace Game.ECS.Components.Units;

/// The spot of a unit that hurts most.
public struct CriticalPointComponent
{
    public Transform point;
}

public sealed class CriticalPointProvider : Provider<CriticalPointComponent>;
