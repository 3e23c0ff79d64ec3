namespace Game.ECS.Components.Units;

/// What can be seen and heard of how an enemy fares.
public struct UnitLookComponent
{
    /// Name of its cry.
    public string hurtSound;

    /// Seconds since it came.
    public float age;

    /// How white it is. From 1 on nothing else is seen of it.
    public float flash;

    /// From 0 to 1: how far its colours have gone with its life.
    public float pallor;

    /// Seconds until the next hit may show, and be heard.
    public float flashDelay;
    public float cryDelay;
}

public sealed class UnitLookProvider : Provider<UnitLookComponent>;
