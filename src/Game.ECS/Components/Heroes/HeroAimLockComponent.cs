using Game.ECS.Components.Aiming;

namespace Game.ECS.Components.Heroes;

/// The crosshair stays on an enemy until the player's hand moves it again.
public struct HeroAimLockComponent
{
    public Entity target;
    public AimSpot spot;

    /// It fetches the crosshair from anywhere in the picture.
    public bool isGuiding;
}
