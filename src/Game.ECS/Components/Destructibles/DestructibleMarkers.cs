namespace Game.ECS.Components.Destructibles;

public struct DestructibleDestroyedMarker
{
    /// Seconds until what is left of it is cleared away.
    public float duration;
}

/// The player is shown that this can be shot down.
public struct DestructibleShootTargetMarker;

/// Only the hero whom the player steers can harm it.
public struct DestructibleForPlayerMarker;
