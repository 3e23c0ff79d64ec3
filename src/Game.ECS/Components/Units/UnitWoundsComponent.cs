namespace Game.ECS.Components.Units;

/// How an enemy shows that it is hit.
public struct UnitWoundsComponent
{
    /// Name of its cry.
    public string hurtSound;

    /// How white it is. From 1 on nothing else is seen of it.
    public float flash;

    /// From 0 to 1: how far its colours have gone with its life.
    public float pallor;

    /// Seconds until the next hit may show, and be heard.
    public float flashDelay;
    public float cryDelay;
}

public sealed class UnitWoundsProvider : Provider<UnitWoundsComponent>;
