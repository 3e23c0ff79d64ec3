namespace Game.ECS.Components.Heroes;

/// How far a sniper's breath has moved the scope, in units of the interface.
public struct HeroBreathComponent
{
    public float time;
    public Vector2 offset;
}
