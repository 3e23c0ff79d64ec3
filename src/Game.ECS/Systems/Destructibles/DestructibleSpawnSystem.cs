/*
 * Turns each spawn request into an object in the active scene and an entity with its place, its
 * object, its key and full health. The rest depends on prefab and model: a HangingLoad on the
 * object brings the load component, and the explosive type brings the explosive one. Those two
 * components decide whether the fall and explosion systems act on the entity later.
 */
using Game.Domain.Definitions;
using Game.Domain.Destructibles;
using Game.ECS.Components.Common;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Movement;
using Game.ECS.Requests.Destructibles;
using Game.ECS.Scripts;
using Velmora.Pools;

namespace Game.ECS.Systems.Destructibles;

public sealed class DestructibleSpawnSystem : SystemBase
{
    const int ExplosionsAtOnce = 2;

    [Inject] readonly SceneTree scenes;
    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly DestructiblesModel models;
    [Inject] readonly RequestChannel<DestructibleSpawnRequest> requests;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in requests.Consume())
            Spawn(models.Get(request.Key), request.Position, request.Rotation);
    }

    void Spawn(DestructibleModel model, Vector3 position, Quaternion rotation)
    {
        // Not from the pool: what has burst is not put together again.
        var made = prefabs.Get(model.Prefab!).Instantiate(position, rotation, scenes.ActiveScene);
        // An object with an entity of its own keeps it; only without one is a new entity made.
        var entity = made.Get<EntityProvider>()?.Entity ?? World.CreateEntity();
        World.Store<PositionComponent>().Set(entity, new() { position = position });
        World.Store<RotationComponent>().Set(entity, new() { rotation = rotation });
        World.Store<TransformComponent>().Set(entity, new() { transform = made.Transform });
        World.Store<GameObjectComponent>().Set(entity, new() { gameObject = made });
        World.Store<DestructibleComponent>().Set(entity, new() { key = model.Key, currentHealth = model.MaxHealth });
        if (made.Get<HangingLoad>() is { } hanging)
            World.Store<HangingLoadComponent>().Set(entity, new() { load = hanging.load.Transform });
        // Prepares the effect while spawning, so that the first explosions find it ready in the
        // pool.
        if (model.ExplosionPrefab != null)
            GameObjectPool.GetPool(prefabs.Get(model.ExplosionPrefab)).Fill(ExplosionsAtOnce);
        // The visual state may be null. The explosion then throws no pieces and has the object
        // cleared almost at once.
        if (model.DestructibleType == DestructibleTypes.Explosive)
            World.Store<ExplosiveComponent>().Set(entity, new()
            {
                Model = model,
                damageMask = GameLayers.EnemyHitBox,
                visualState = made.Get<ExplosiveDestructibleStateVisual>(),
            });
    }
}
