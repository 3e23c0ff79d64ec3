/*
 * Turns spawn requests into ability entities and takes them down again. Each request yields a game
 * object at its owner's place and an entity that ties object, transform, owner and model together.
 * The markers added last decide which reaction systems will see the ability, as those filter on
 * AbilityComponent plus one marker. Despawn is called directly and undoes this, ending any cast
 * first.
 */
using Engine.Hosting;
using Game.Domain;
using Game.Domain.Abilities;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Common;
using Game.ECS.Requests.Abilities;
using Velmora.Pools;

namespace Game.ECS.Systems.Abilities;

/// <summary>Makes the entity of an ability, with markers for the ways in which it is used.</summary>
public sealed class AbilitySpawnSystem : SystemBase
{
    [Inject] readonly RequestChannel<AbilitySpawnRequest> spawns;
    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly ComponentStore<GameObjectComponent> objects;
    [Inject] readonly ComponentStore<TransformComponent> transforms;
    [Inject] readonly AbilitiesModel abilitiesModel;
    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly AbilityCastSystem castSystem;
    [Inject] readonly AbilityExecuteSystem executeSystem;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in spawns.Consume())
            Spawn(request);
    }

    /// <summary>Ends an ability, even in the middle of its cast. This frees its owner, who may be revived later.</summary>
    public void Despawn(Entity entity)
    {
        // The order matters: the cast and the owner are released while the entity still has its
        // components, and the game object is looked up before Dispose takes the entity away.
        castSystem.FinishCast(entity);
        executeSystem.ReleaseOwner(entity);
        GameObjectPool.Destroy(objects.Get(entity).gameObject);
        World.Dispose(entity);
    }

    void Spawn(in AbilitySpawnRequest request)
    {
        // An owner without a transform has no place to put the object, so the request is dropped
        // before anything is made.
        if (!transforms.TryGet(request.OwnerId, out var owner))
            return;
        var model = abilitiesModel.GetByGuid(request.SkillGuid);
        var prefab = prefabs.Get(CoreConstants.Prefabs.SKILL_OBJECT);
        var made = GameObjectPool.Instantiate(prefab, owner.transform.Position, owner.transform.Rotation, owner.transform.Object);

        var entity = World.CreateEntity();
        objects.Set(entity, new() { gameObject = made });
        transforms.Set(entity, new() { transform = made.Transform });
        // The entity and its owner are stored in the component itself, so systems that are handed
        // only the component can still add markers to the ability or compare its owner with a
        // subject.
        abilities.Set(entity, new() { selfEntity = entity, ownerEntity = request.OwnerId, model = model, heroOwnerGuid = request.HeroGuid });
        if (request.UnitGuid != null)
            Log.Info($"[Abilities] Ability created {model.Guid} - {request.UnitGuid} - Entity {request.OwnerId}");

        // The startWithCooldown marker goes on each new entity, but the shared cooldown is reset
        // only if it has expired. A second enemy that arrives halfway through therefore waits just
        // for the rest.
        AddMarkers(entity, model);
        // Enemies of a kind share one cooldown, which must not start again with each new enemy.
        if (model.Def.startWithCooldown && model.CooldownExpired)
            World.Execute(new ResetAbilityCooldownCommand(model.Guid));
    }

    /// <summary>
    /// Chances are read once, at spawn. A chance that is zero now leaves the ability out of that
    /// reaction, and this class does not look again if the model changes later. One ability may
    /// carry several markers.
    /// </summary>
    void AddMarkers(Entity entity, AbilityModel model)
    {
        Mark<AbilityActivatableMarker>(model.IsActivatable);
        Mark<UnitAbilityMarker>(model.IsUnitOwner);
        Mark<AbilityCooldownMarker>(model.Def.startWithCooldown);
        Mark<AbilityReact.OnShot>(model.ReactOnShotChance > 0);
        Mark<AbilityReact.OnShotHit>(model.ReactOnShotHitChance > 0);
        Mark<AbilityReact.OnOutOfAmmo>(model.ReactOnOutOfAmmoChance > 0);
        Mark<AbilityReact.OnHeroDamage>(model.ReactOnHeroDamageChance > 0);
        Mark<AbilityReact.OnCooldown>(model.ReactOnCooldownChance > 0);
        Mark<AbilityReact.OnLethalDamage>(model.ReactOnLethalDamageChance > 0);
        Mark<AbilityReact.ModifyShot>(model.ReactModifyShotChance > 0);
        Mark<AbilityReact.OnActiveCast>(model.ReactOnActiveCastChance > 0);
        Mark<AbilityReact.OnDeath>(model.ReactOnDeathChance > 0);
        Mark<AbilityReact.OnBarricadeDestroyed>(model.ReactOnBarricadeDestroyedChance > 0);
        Mark<AbilityReact.OnBarricadeRepaired>(model.ReactOnBarricadeRepairedChance > 0);
        // This value is a step and not a chance: the reaction comes at its multiples, and zero
        // means no reaction.
        Mark<AbilityReact.OnBouncesCount>(model.ReactOnBounceCount > 0);
        Mark<AbilityReact.OnBuffExpired>(model.ReactOnBuffExpiredChance > 0);
        Mark<AbilityReact.OnFinishEffect>(model.ReactOnEffectFinishChance > 0);
        Mark<AbilityReact.OnProjectileDestroyed>(model.ReactOnProjectileDestroyedChance > 0);
        Mark<AbilityReact.OnUnitDeath>(model.ReactOnUnitDeathChance > 0);
        Mark<AbilityReact.OnUnitJumpFinish>(model.ReactOnUnitJumpFinishChance > 0);

        // The type argument picks the store, and the entity is captured from the enclosing method.
        void Mark<TMarker>(bool isMeant) where TMarker : struct
        {
            if (isMeant)
                World.Store<TMarker>().Add(entity);
        }
    }
}
