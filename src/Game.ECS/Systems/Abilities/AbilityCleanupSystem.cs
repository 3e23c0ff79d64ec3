using Game.ECS.Components.Abilities;

namespace Game.ECS.Systems.Abilities;

/// Ends all abilities with the battle.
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
