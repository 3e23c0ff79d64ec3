namespace Game.ECS.Components.Destructibles;

/// <summary>It has to fall before it breaks.</summary>
public struct HangingLoadComponent
{
    public Transform load;
    public float speed;
}
