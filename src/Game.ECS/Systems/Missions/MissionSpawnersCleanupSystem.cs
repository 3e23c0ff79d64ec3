/*
 * Disposes the entities of all mission spawners when the system itself is disposed, and does
 * nothing during updates.
 */
using Game.ECS.Components.Missions;

namespace Game.ECS.Systems.Missions;

/// <summary>The missions' places go with the map.</summary>
public sealed class MissionSpawnersCleanupSystem : SystemBase
{
    public override void OnUpdate(float deltaTime) { }

    public override void Dispose()
    {
        foreach (var spawner in World.Filter.With<MissionSpawnerComponent>().Build())
            World.Dispose(spawner);
    }
}
