using Engine.Hosting;
using Game.Domain.Abilities;
using Game.Domain.Cutscenes;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Events.Animations;
using Game.ECS.Systems.Effects;
using Game.ECS.Systems.Heroes;

namespace Game.ECS.Systems.Abilities;

/// <summary>Shows a cast, and lets the ability take effect when the owner's animation, the cast time and the owner's timeline are over.</summary>
public sealed class AbilityCastSystem : SystemBase
{
    [Inject] readonly EventChannel<AnimatorEvent> animatorEvents;
    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly ComponentStore<AbilityAnimationTimeMarker> animations;
    [Inject] readonly ComponentStore<SkillCastStateComponent> castStates;
    [Inject] readonly ComponentStore<TimelineAnimationMarker> timelines;
    [Inject] readonly ComponentStore<OwnerHeroComponent> skinOwners;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitCasterComponent> casters;
    [Inject] readonly AbilityExecuteSystem executeSystem;
    [Inject] readonly HeroAnimatorSystem animatorSystem;
    [Inject] readonly TimedEffectsSystem effects;

    // Enemies of a kind share one cast time, which must not run faster for being shared.
    readonly HashSet<AbilityModel> counted = [];
    Filter skillsAnimationFilter;
    Filter skillsCastStateFilter;

    public override void OnAwake()
    {
        skillsAnimationFilter = World.Filter.With<AbilityAnimationTimeMarker>().Build();
        skillsCastStateFilter = World.Filter.With<AbilityComponent>().With<AbilityCastMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var owner in skillsAnimationFilter)
            if ((animations.Get(owner).time -= deltaTime) <= 0)
                animations.Remove(owner);

        // An event of the animation, such as the hand letting go, ends the wait for it.
        foreach (ref readonly var raised in animatorEvents.Current)
        {
            animations.Remove(raised.AnimatorEntity);
            animations.Remove(skinOwners.Get(raised.AnimatorEntity).entity);
            if (World.IsLive(raised.AnimatorEntity))
                Log.Info(raised.AnimationKey);
        }

        foreach (var entity in skillsCastStateFilter)
            Continue(abilities.Get(entity), deltaTime);
        counted.Clear();
    }

    /// <summary>Starts what is seen of a cast: cutscene, animation, timeline, effects, and the state of the owner.</summary>
    public void StartContinuousCast(Entity entity)
    {
        ref var ability = ref abilities.Get(entity);
        var (owner, cast) = (ability.ownerEntity, ability.model.Cast);
        if (cast.cutsceneKey != null)
            World.Execute(new RequestCutsceneShowCommand(cast.cutsceneKey));
        if (cast.castAnimation != null)
        {
            animations.Set(owner, new() { time = ability.model.CastTime });
            animatorSystem.PlayAnimation(owner, cast.castAnimation);
        }
        if (cast.castTimeline != null)
            animatorSystem.PlayTimeline(owner, cast.castTimeline);

        if (ability.model.IsActivatable && heroes.Has(owner))
            heroes.Get(owner).stateMachine.CastSkill(entity);
        if (ability.model.IsActivatable && units.Has(owner))
            units.Get(owner).stateMachine.CastSkill(entity);

        FinishCast(entity); // one that allows input can be started again before it is over
        castStates.Set(entity, new(
            effects.SpawnAtSkin<BodyKey>(cast.bodyEffectOnCast, owner, float.MaxValue),
            effects.SpawnAtSkin<WeaponKey>(cast.weaponEffectOnCast, owner, float.MaxValue)));
    }

    /// <summary>Takes away the effects that are seen during a cast. They never end by themselves.</summary>
    public void FinishCast(Entity entity)
    {
        if (!castStates.TryGet(entity, out var state))
            return;
        effects.Destroy(state.WeaponEffectEntity);
        effects.Destroy(state.BodyEffectEntity);
        castStates.Remove(entity);
    }

    void Continue(in AbilityComponent ability, float deltaTime)
    {
        var model = ability.model;
        casters.Get(ability.ownerEntity).castProgress = FindProgress(ability);
        if (animations.Has(ability.ownerEntity))
            return;
        if (model.CastTime > 0)
        {
            if (counted.Add(model))
                model.CastTime -= (1 + model.ExtraCastSpeedPercent) * deltaTime;
            return;
        }
        if (timelines.Has(ability.ownerEntity))
            return;
        FinishCast(ability.selfEntity);
        executeSystem.Execute(ability.selfEntity);
    }

    // The animation of a cast lasts as long as the cast time that follows it, unless an event ends it earlier.
    float FindProgress(in AbilityComponent ability)
    {
        var cast = ability.model.Cast;
        var seconds = cast.castAnimation == null ? cast.castDelay : 2 * cast.castDelay;
        return seconds > 0 ? 1 - (animations.Get(ability.ownerEntity).time + ability.model.CastTime) / seconds : 1;
    }

    readonly record struct SkillCastStateComponent(Entity BodyEffectEntity, Entity WeaponEffectEntity);
}
