namespace Game.ECS.Components.Destructibles;

public struct DestructibleDestroyedMarker
{
    /// <summary>Seconds until what is left of it is cleared away.</summary>
    public float duration;
}

/// <summary>The player is shown that this can be shot down.</summary>
public struct DestructibleShootTargetMarker;

/// <summary>Only the hero whom the player steers can harm it.</summary>
public struct DestructibleForPlayerMarker;
