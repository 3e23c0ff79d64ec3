using Game.ECS.Components.Aiming;

namespace Game.ECS.Components.Heroes;

/// <summary>The crosshair stays on an enemy until the player's hand moves it again.</summary>
public struct HeroAimLockComponent
{
    public Entity target;
    public AimSpot spot;

    /// <summary>Whether the lock pulls the crosshair from anywhere in the picture, not only from nearby.</summary>
    public bool isGuiding;
}
