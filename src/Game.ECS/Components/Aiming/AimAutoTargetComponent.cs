namespace Game.ECS.Components.Aiming;

/// <summary>Whom a hero with auto-aim has chosen.</summary>
public struct AimAutoTargetComponent
{
    public Entity enemyEntity;

    /// <summary>How far the hero's hand is off, in metres, and the seconds until it is off in another way.</summary>
    public Vector3 offset;
    public float updateOffsetCooldown;

    /// <summary>Seconds until the hero gives up an enemy who has fallen or hides.</summary>
    public float findNewEnemyCooldown;

    public float checkBetterEnemyCooldown;
}
