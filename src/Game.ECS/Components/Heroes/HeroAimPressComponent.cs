using Engine.Physics;

namespace Game.ECS.Components.Heroes;

/// <summary>The hero is rising to aim at what the player has pressed. If that moves, the crosshair goes with it until the hero is up.</summary>
public struct HeroAimPressComponent
{
    /// <summary>What the press hit, or nothing but air.</summary>
    public Collider? target;

    /// <summary>From the target's middle to the pressed point.</summary>
    public Vector3 offset;

    /// <summary>The pressed point, where it was seen last.</summary>
    public Vector3 point;

    /// <summary>How far the hand has moved the crosshair off it.</summary>
    public Vector2 way;

    /// <summary>Whether a hero shoots at such things.</summary>
    public bool isWorthShot;
}
