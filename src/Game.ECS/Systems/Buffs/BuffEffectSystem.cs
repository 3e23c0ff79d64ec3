/*
 * Spawns a body effect for each buff that has a BuffEffectMarker, and a weapon effect too if the
 * target has skin roots. The processor calls InitState when a buff enters its filter and
 * CleanupState when it leaves, and the state kept between the two holds both effect entities. A
 * buff that gets a BuffCanceledMarker drops out of the filter as well, so its effects go with the
 * next update.
 */
using Game.ECS.Components.Buffs;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Systems.Effects;

namespace Game.ECS.Systems.Buffs;

/// <summary>Shows a buff on body and weapon for as long as it lasts, however often it is renewed.</summary>
public sealed class BuffEffectSystem : SystemBase
{
    // Effects are made for a person. On a drone or a giant they grow with the height at which its health bar hangs.
    const float UsualHeight = 2.05f;
    /// <summary>
    /// Keeps the effect visible on low targets, see ScaleOn.
    /// </summary>
    const float SmallestScale = 0.6f;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<GameObjectComponent> gameObjects;
    [Inject] readonly ComponentStore<BuffComponent> buffs;
    [Inject] readonly ComponentStore<BuffEffectComponent> buffEffects;
    [Inject] readonly ComponentStore<HeroSkinRootsComponent> skinRoots;
    [Inject] readonly TimedEffectsSystem timedEffectsSystem;

    StateProcessor<BuffEffectStateComponent> processor;

    public override void OnAwake() =>
        processor = new(World.Filter.With<BuffComponent>().With<BuffEffectMarker>().Without<BuffCanceledMarker>().Build(), InitState, CleanupState);

    public override void OnUpdate(float deltaTime) => processor.Process();

    public override void Dispose() => processor.Dispose();

    BuffEffectStateComponent InitState(Entity buffEntity)
    {
        var buff = buffs.Get(buffEntity);
        var (model, target) = (buff.model, buff.targetEntity);
        // The longest possible time, because CleanupState is what takes the effect away.
        var body = timedEffectsSystem.SpawnAtTargetBody(model.BodyEffectPrefab, target, float.MaxValue, useProvider: true);
        var weapon = skinRoots.Has(target)
            ? timedEffectsSystem.SpawnAtSkin<WeaponKey>(model.WeaponEffectPrefab, target, float.MaxValue, useProvider: true)
            : Entity.Invalid;
        // The weapon may be Entity.Invalid, so only live effects are linked back to their buff.
        foreach (var effect in (ReadOnlySpan<Entity>)[body, weapon])
            if (World.IsLive(effect))
                buffEffects.Set(effect, new BuffEffectComponent { buffEntity = buffEntity });
        // Only the body effect is scaled; the one on the weapon keeps its size.
        if (gameObjects.TryGet(body, out var shown))
            shown.gameObject.Transform.LocalScale = new Vector3(ScaleOn(target));
        return new BuffEffectStateComponent(body, weapon);
    }

    /// <summary>
    /// A health bar at 4.1 gives a scale of 2. One at 1.025 would give 0.5 and is raised to 0.6. A
    /// target without a UnitComponent stays at 1.
    /// </summary>
    float ScaleOn(Entity target) => units.TryGet(target, out var unit) ? Math.Max(unit.healthBarUiOffset.Y / UsualHeight, SmallestScale) : 1;

    void CleanupState(BuffEffectStateComponent shown)
    {
        timedEffectsSystem.Destroy(shown.BodyEffectEntity);
        timedEffectsSystem.Destroy(shown.WeaponEffectEntity);
    }

    readonly record struct BuffEffectStateComponent(Entity BodyEffectEntity, Entity WeaponEffectEntity);
}
