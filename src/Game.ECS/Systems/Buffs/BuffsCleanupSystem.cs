/*
 * Disposes every entity that still has a BuffComponent when the system itself is disposed, and
 * does nothing during updates.
 */
using Game.ECS.Components.Buffs;

namespace Game.ECS.Systems.Buffs;

/// <summary>No buff outlasts its battle.</summary>
public sealed class BuffsCleanupSystem : SystemBase
{
    public override void OnUpdate(float deltaTime) { }

    public override void Dispose()
    {
        foreach (var entity in World.Filter.With<BuffComponent>().Build())
            World.Dispose(entity);
    }
}
