namespace Game.ECS.Components.Units;

/// <summary>The spot of a unit that hurts most.</summary>
public struct CriticalPointComponent
{
    public Transform point;
}

public sealed class CriticalPointProvider : Provider<CriticalPointComponent>;
