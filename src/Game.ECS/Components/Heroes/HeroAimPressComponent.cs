using Engine.Physics;

namespace Game.ECS.Components.Heroes;

/// <summary>The hero is rising to aim at what the player has pressed. If that target moves, the crosshair goes with it until the hero is up.</summary>
public struct HeroAimPressComponent
{
    /// <summary>What the press hit; null for thin air.</summary>
    public Collider? target;

    /// <summary>Whose body the target is. The body may come out of its pool again as somebody else's.</summary>
    public Entity owner;

    /// <summary>From the target's middle to the pressed point.</summary>
    public Vector3 offset;

    /// <summary>The pressed point, where it was seen last.</summary>
    public Vector3 point;

    /// <summary>How far the player has moved the crosshair away from the pressed point since.</summary>
    public Vector2 way;

    /// <summary>Whether the target is something that heroes shoot at.</summary>
    public bool isWorthShot;
}
