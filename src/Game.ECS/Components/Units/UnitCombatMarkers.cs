namespace Game.ECS.Components.Units;

/// <summary>The unit's state lets it shoot.</summary>
public struct UnitAllowFiringMarker;

/// <summary>The unit's state lets it use its abilities.</summary>
public struct UnitAllowCastMarker;

public struct UnitHasTargetMarker
{
    public Entity targetEntity;
    public Vector3 targetPoint;

    /// <summary>Seconds until it looks for another one.</summary>
    public float keepTargetDelay;
}

public struct UnitReloadingMarker
{
    public float duration;
}

/// <summary>The unit fights from behind cover.</summary>
public struct UnitHasCoverMarker;

/// <summary>The unit had to leave a place where it could not be hit, and does not go back.</summary>
public struct UnitSteppedOutMarker;

/// <summary>The unit has reached whom it follows.</summary>
public struct UnitFollowTargetNearMarker;

/// <summary>Where those stand who follow this unit.</summary>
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
