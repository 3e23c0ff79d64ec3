namespace Game.ECS.Components.Heroes;

/// <summary>How far a sniper's breath has moved the scope, in units of the interface.</summary>
public struct HeroBreathComponent
{
    public float time;
    public Vector2 offset;
}
