namespace Game.ECS.Components.Aiming;

/// Whom a hero with auto-aim has chosen.
public struct AimAutoTargetComponent
{
    public Entity enemyEntity;

    /// How far the hero's hand is off, in metres, and the seconds until it is off in another way.
    public Vector3 offset;
    public float updateOffsetCooldown;

    /// Seconds until the hero gives up an enemy who has fallen or hides.
    public float findNewEnemyCooldown;

    public float checkBetterEnemyCooldown;
}
