namespace Game.ECS.Components.Units;

/// <summary>What can be seen and heard of how an enemy fares.</summary>
public struct UnitLookComponent
{
    /// <summary>Name of its cry.</summary>
    public string hurtSound;

    /// <summary>Seconds since it came.</summary>
    public float age;

    /// <summary>The strength of the white flash. From 1 on the whole enemy is white.</summary>
    public float flash;

    /// <summary>From 0 to 1: how grey the enemy has turned after its death.</summary>
    public float pallor;

    /// <summary>Seconds until the next hit may show, and be heard.</summary>
    public float flashDelay;
    public float cryDelay;
}

public sealed class UnitLookProvider : Provider<UnitLookComponent>;
