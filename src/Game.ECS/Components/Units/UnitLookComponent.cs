namespace Game.ECS.Components.Units;

/// <summary>What can be seen and heard of how an enemy fares.</summary>
public struct UnitLookComponent
{
    /// <summary>Name of its cry.</summary>
    public string hurtSound;

    /// <summary>Seconds since it came.</summary>
    public float age;

    /// <summary>How white it is. From 1 on nothing else is seen of it.</summary>
    public float flash;

    /// <summary>From 0 to 1: how far its colours have gone with its life.</summary>
    public float pallor;

    /// <summary>Seconds until the next hit may show, and be heard.</summary>
    public float flashDelay;
    public float cryDelay;
}

public sealed class UnitLookProvider : Provider<UnitLookComponent>;
