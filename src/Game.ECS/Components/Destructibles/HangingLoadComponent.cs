namespace Game.ECS.Components.Destructibles;

/// It has to fall before it breaks.
public struct HangingLoadComponent
{
    public Transform load;
    public float speed;
}
