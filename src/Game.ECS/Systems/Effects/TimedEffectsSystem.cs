using Game.ECS.Components.Common;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Heroes;
using Game.ECS.Scripts;
using Velmora.Pools;

namespace Game.ECS.Systems.Effects;

/// <summary>Shows an effect for a while: at a place, or on a hero or unit. If nothing can be shown, the result is <see cref="Entity.Invalid"/>.</summary>
public sealed class TimedEffectsSystem : SystemBase
{
    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly ComponentStore<TimedEffectComponent> effects;
    [Inject] readonly ComponentStore<GameObjectComponent> objects;
    [Inject] readonly ComponentStore<TransformComponent> transforms;
    [Inject] readonly ComponentStore<VisualRootComponent> visualRoots;
    [Inject] readonly ComponentStore<HeroSkinRootsComponent> dressed;
    [Inject] readonly ComponentStore<SkinMeshRendererComponent> bodies;

    // Not a filter: an effect's entity may end with the body on which it hangs, and its object must return all the same.
    readonly List<Shown> shown = new(256);

    public override void OnUpdate(float deltaTime)
    {
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            ref var effect = ref effects.Get(shown[i].Entity);
            effect.delay -= deltaTime;
            if (effect.delay <= 0 || shown[i].HangsOnTarget && !World.IsLive(effect.targetEntity))
                End(i);
        }
    }

    public override void Dispose()
    {
        while (shown.Count > 0)
            End(shown.Count - 1);
    }

    /// <summary>With its provider, the effect's entity carries the components that its prefab gives.</summary>
    public Entity Spawn(
        Vector3 position, Quaternion rotation, string address, float lifetime,
        Entity targetEntity = default, Transform? parent = null, bool useProvider = false)
    {
        var made = GameObjectPool.Instantiate(prefabs.Get(address), position, rotation, parent?.Object);
        var entity = useProvider && made.Get<EntityProvider>()?.Entity is { } provided && World.IsLive(provided) ? provided : World.CreateEntity();
        made.Get<ParticlesShape>()?.SetBody(bodies.Get(targetEntity).figure);
        objects.Set(entity, new() { gameObject = made });
        effects.Set(entity, new() { targetEntity = targetEntity, delay = lifetime });
        shown.Add(new Shown(entity, made, HangsOnTarget: parent != null && World.IsLive(targetEntity)));
        return entity;
    }

    public Entity SpawnAtTransform(string? address, Entity targetEntity, float time) =>
        SpawnOn(transforms.Get(targetEntity).transform, address, targetEntity, time, useProvider: false);

    /// <summary>Shows an effect on a hero's body or weapon skin, or on the target itself if it has no such skin.</summary>
    public Entity SpawnAtSkin<TKey>(string? address, Entity targetEntity, float time, bool useProvider = false) where TKey : struct
    {
        var skin = World.Store<SkinComponent<TKey>>().Get(targetEntity);
        var wearsSkin = World.IsLive(skin.skinEntity);
        var target = wearsSkin ? skin.skinEntity : targetEntity;
        var anchor = visualRoots.TryGet(target, out var visual) ? visual.root : wearsSkin ? skin.skinObject.Transform : transforms.Get(target).transform;
        return SpawnOn(anchor, address, target, time, useProvider);
    }

    public Entity SpawnAtTargetBody(string? address, Entity targetEntity, float time, bool useProvider = false) =>
        dressed.Has(targetEntity) ? SpawnAtSkin<BodyKey>(address, targetEntity, time, useProvider) : SpawnAtTransform(address, targetEntity, time);

    /// <summary>Ends an effect before its time. One that is over already is left alone.</summary>
    public void Destroy(Entity effectEntity)
    {
        for (var i = shown.Count - 1; i >= 0; i--)
            if (shown[i].Entity == effectEntity)
                End(i);
    }

    Entity SpawnOn(Transform? anchor, string? address, Entity target, float time, bool useProvider) =>
        anchor == null || string.IsNullOrEmpty(address) ? Entity.Invalid : Spawn(anchor.Position, anchor.Rotation, address, time, target, anchor, useProvider);

    void End(int index)
    {
        var effect = shown[index];
        shown.RemoveAt(index);
        GameObjectPool.Destroy(effect.Object);
        World.Dispose(effect.Entity);
    }

    readonly record struct Shown(Entity Entity, SceneObject Object, bool HangsOnTarget);
}
