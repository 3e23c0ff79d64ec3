namespace Game.ECS.Components.Units;

/// The unit's state lets it shoot.
public struct UnitAllowFiringMarker;

/// The unit's state lets it use its abilities.
public struct UnitAllowCastMarker;

public struct UnitHasTargetMarker
{
    public Entity targetEntity;
    public Vector3 targetPoint;

    /// Seconds until it looks for another one.
    public float keepTargetDelay;
}

public struct UnitReloadingMarker
{
    public float duration;
}

/// The unit fights from behind cover.
public struct UnitHasCoverMarker;

/// The unit had to leave a place where it could not be hit, and does not go back.
public struct UnitSteppedOutMarker;

/// The unit has reached whom it follows.
public struct UnitFollowTargetNearMarker;

/// Where those stand who follow this unit.
public struct ProtectionPointMarker
{
    public Transform point;
}

public struct UnitCanJumpMarker
{
    public float jumpCooldown;
    public Entity lastJumpEntityId;
}

public struct UnitCanTeleportMarker
{
    public float teleportCooldown;
    public Entity lastTeleportEntityId;
}
