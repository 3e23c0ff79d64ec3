namespace Game.ECS.Components.Common;

/// <summary>On an entity that ends by itself, and gives its object back.</summary>
public struct LifetimeComponent
{
    /// <summary>Seconds left.</summary>
    public float lifetime;
}
