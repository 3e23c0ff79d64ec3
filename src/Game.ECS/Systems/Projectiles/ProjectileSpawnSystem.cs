/*
 * Builds projectiles out of a model's data and a pooled object, and takes them apart again. Spawn
 * scatters the start and the target and sets the components by which ProjectileMoveSystem and
 * ProjectileSpeedSystem fly the projectile. AddHits may follow, to give it a list of targets that
 * ProjectileProcessSystem reads on arrival. ProjectilesDisposeSystem ends it through Despawn,
 * which returns the object to its pool and the list to idleLists.
 */
using Game.Domain.Destructibles;
using Game.Domain.Projectiles;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;
using Velmora.Pools;

namespace Game.ECS.Systems.Projectiles;

/// <summary>Sends projectiles on their way, and takes their objects and lists back for the next ones.</summary>
public sealed class ProjectileSpawnSystem : SystemBase
{
    public const float ImpactLifetime = 2;

    /// <summary>
    /// Lists made in advance. If more are in use at once, AddHits makes new ones, and these join
    /// the stack when they come back.
    /// </summary>
    const int ReadyLists = 64;
    const int ListRoom = 4;

    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly ProjectilesModel models;
    [Inject] readonly DestructiblesModel destructibleModels;
    [Inject] readonly ComponentStore<ProjectileComponent> projectiles;
    [Inject] readonly ComponentStore<ProjectileVisualComponent> visuals;
    [Inject] readonly ComponentStore<ProjectileHitComponent> hits;
    [Inject] readonly ComponentStore<ProjectileImpactEffectComponent> impacts;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<DesiredSpeedComponent> speeds;
    [Inject] readonly ComponentStore<ProjectileCameraFocusMarker> cameraFocuses;
    [Inject] readonly ComponentStore<DestructibleComponent> destructibles;
    [Inject] readonly ComponentStore<DestructibleShootTargetMarker> shootTargets;
    [Inject] readonly ComponentStore<DestructibleInvulnerabilityComponent> protections;

    /// <summary>
    /// Holds only empty lists that no projectile uses: Despawn clears them before it pushes them.
    /// </summary>
    readonly Stack<List<HitData>> idleLists = [];

    public override void OnAwake()
    {
        while (idleLists.Count < ReadyLists)
            idleLists.Push(new List<HitData>(ListRoom));
    }

    public override void OnUpdate(float deltaTime) { }

    /// <summary>The index is the projectile's place in a volley: it spreads their directions and speeds. The round is the number of projectiles in the volley.</summary>
    public Entity Spawn(string key, Entity sourceId, Vector3 startPosition, Vector3 targetPosition, int index = 0, int round = 0)
    {
        var model = models.Get(key);
        var start = Scatter(startPosition, model.StartCircleSpread);
        var target = Scatter(targetPosition, model.TargetCircleSpread);
        // Level and at a right angle to the shot. A shot straight up or down has no such side, so
        // it gets zero and no cone spread.
        var side = Vector3.Cross(target - start, Vector3.UnitY).NormalizedOrZero();
        // Odd places go to one side and even ones to the other, further out each time: indices 0,
        // 1, 2 and 3 shift the target by 0, -1, 2 and -3 times TargetConeSpread.
        target += side * (model.TargetConeSpread * (index % 2 == 0 ? index : -index));

        var made = GameObjectPool.Instantiate(prefabs.Get(model.Prefab), start, (target - start).ToRotation());
        // A prefab may bring its own entity, with components already on it; otherwise a bare one
        // is made.
        var entity = made.Get<EntityProvider>()?.Entity ?? World.CreateEntity();
        if (visuals.TryGet(entity, out var visual))
            visual.visualObject.Active = true;
        projectiles.Set(entity, new() { model = model, sourceId = sourceId, transform = made.Transform, startPosition = start, targetPosition = target });
        positions.Set(entity, new() { position = start });
        // Later shots of a volley are faster when RandomSpeedMul is positive: with 0.5, index 2
        // and round 5, the speed is 1 + 0.5 * 2 / 5 = 1.2 times the model's. The float must be
        // multiplied first, because index / round alone would be a whole-number division and give
        // 0.
        speeds.Set(entity, new() { value = model.Speed * (1 + (round > 0 ? model.RandomSpeedMul * index / round : 0)) });
        if (model.ImpactPrefab != null)
            impacts.Set(entity, new() { effectPrefab = model.ImpactPrefab, lifetime = ImpactLifetime });
        if (model.CameraFocusTravel > 0)
            cameraFocuses.Set(entity, new() { focusTravel = model.CameraFocusTravel });
        if (model.Destructible != null)
            MakeDestructible(entity, destructibleModels.Get(model.Destructible));
        return entity;
    }

    /// <summary>Gives a projectile an empty list of whom it hurts.</summary>
    public List<HitData> AddHits(Entity projectile, Entity closestEntityId)
    {
        // The caller fills the list but must not keep it beyond the projectile's life, since
        // Despawn empties it and another projectile may get it.
        var list = idleLists.TryPop(out var idle) ? idle : new List<HitData>(ListRoom);
        hits.Set(projectile, new() { closestEntityId = closestEntityId, hits = list });
        return list;
    }

    public void Despawn(Entity entity)
    {
        // The list and the object must be fetched before World.Dispose, which ends the entity
        // through which they are found. Projectiles that never went through AddHits have no list
        // to return.
        if (hits.Get(entity).hits is { } list)
        {
            list.Clear();
            idleLists.Push(list);
        }
        if (projectiles.TryGet(entity, out var projectile))
            GameObjectPool.Destroy(projectile.transform.Object);
        World.Dispose(entity);
    }

    // Anywhere on a level disc, its middle more often than its rim.
    static Vector3 Scatter(Vector3 middle, float radius) => radius > 0 ? middle + RandomUtils.InsideUnitSphere().Flat() * radius : middle;

    void MakeDestructible(Entity entity, DestructibleModel model)
    {
        destructibles.Set(entity, new() { key = model.Key, currentHealth = model.MaxHealth });
        if (model.ShootTarget)
            shootTargets.Add(entity);
        // Without a time, the projectile can be damaged from the start.
        if (model.InvulnerabilityTime > 0)
            protections.Set(entity, new() { time = model.InvulnerabilityTime });
    }
}
