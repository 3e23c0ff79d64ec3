using Game.Domain.Destructibles;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Destructibles;

/// <summary>It explodes when it is destroyed.</summary>
public struct ExplosiveComponent
{
    public DestructibleModel Model;
    public LayerMask damageMask;
    public ExplosiveDestructibleStateVisual? visualState;
}
