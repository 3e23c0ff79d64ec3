namespace Game.ECS.Components.Aiming;

/// <summary>The target that a hero with auto-aim has chosen.</summary>
public struct AimAutoTargetComponent
{
    public Entity enemyEntity;

    /// <summary>The error of the hero's aim, in metres, and the seconds until it changes.</summary>
    public Vector3 offset;
    public float updateOffsetCooldown;

    /// <summary>Seconds until the hero gives up an enemy who has fallen or hides.</summary>
    public float findNewEnemyCooldown;

    public float checkBetterEnemyCooldown;
}
