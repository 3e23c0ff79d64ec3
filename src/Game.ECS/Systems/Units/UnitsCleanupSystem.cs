/*
 * Idle while the battle runs; when the system is disposed, it disposes every entity with a unit
 * component.
 */
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

/// <summary>No enemy outlasts its battle.</summary>
public sealed class UnitsCleanupSystem : SystemBase
{
    public override void OnUpdate(float deltaTime) { }

    public override void Dispose()
    {
        foreach (var entity in World.Filter.With<UnitComponent>().Build())
            World.Dispose(entity);
    }
}
