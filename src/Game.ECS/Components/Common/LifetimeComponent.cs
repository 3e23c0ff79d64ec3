namespace Game.ECS.Components.Common;

/// On an entity that ends by itself, and gives its object back.
public struct LifetimeComponent
{
    /// Seconds left.
    public float lifetime;
}
