namespace Game.ECS.Components.Lifetime;

/// The entity ends by itself, and its object returns to the pool.
public struct LifetimeComponent
{
    /// The seconds that are left.
    public float lifetime;
}
