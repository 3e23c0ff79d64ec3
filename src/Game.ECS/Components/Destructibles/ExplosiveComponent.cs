using Game.Domain.Destructibles;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Destructibles;

/// It goes up when it is destroyed.
public struct ExplosiveComponent
{
    public DestructibleModel Model;
    public LayerMask damageMask;
    public ExplosiveDestructibleStateVisual? visualState;
}
