using Engine.Physics;

namespace Game.ECS.Components.Heroes;

/// The hero is rising to aim at what the player has pressed. If that moves, the crosshair goes with it until the hero is up.
public struct HeroAimPressComponent
{
    /// What the press hit, or nothing but air.
    public Collider? target;

    /// From the target's middle to the pressed point.
    public Vector3 offset;

    /// The pressed point, where it was seen last.
    public Vector3 point;

    /// How far the hand has moved the crosshair off it.
    public Vector2 way;

    /// Whether a hero shoots at such things.
    public bool isWorthShot;
}
