/*
 * Despawns every entity that holds an AbilityComponent when the system is disposed, by way of
 * AbilitySpawnSystem, and does nothing per frame.
 */
using Game.ECS.Components.Abilities;

namespace Game.ECS.Systems.Abilities;

/// <summary>Ends all abilities with the battle.</summary>
public sealed class AbilityCleanupSystem : SystemBase
{
    [Inject] readonly AbilitySpawnSystem spawnSystem;

    public override void OnUpdate(float deltaTime) { }

    public override void Dispose()
    {
        foreach (var entity in World.Filter.With<AbilityComponent>().Build())
            spawnSystem.Despawn(entity);
    }
}
