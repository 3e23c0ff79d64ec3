/*
 * Each update releases the trigger of heroes in the OnTarget state, then lets KeepOnTarget steer
 * their aim and say whether to go on. As soon as it returns false, the skill state is finished.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Systems.Aiming;

namespace Game.ECS.Systems.HeroBehaviour;

/// <summary>A hero who casts at somebody holds fire and keeps the weapon on the target, until shortly after the cast.</summary>
public sealed class HeroSkillOnTargetStateSystem : SystemBase
{
    /// <summary>
    /// Divided by the cast delay, but never by less than 1: a delay of 3 gives 5, a delay of 0.5
    /// leaves 15.
    /// </summary>
    const float SteeringSpeed = 15;
    const float KeepDelay = 0.2f;

    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroStates.Ability> skills;
    [Inject] readonly ComponentStore<HeroStates.Ability.OnTarget> aims;
    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly ComponentStore<AbilityOwnerCastMarker> casts;
    [Inject] readonly ComponentStore<WeaponTriggerMarker> triggers;
    [Inject] readonly HeroSights sights;
    [Inject] readonly LinesOfFire lines;

    Filter casting;

    public override void OnAwake() => casting = World.Filter.With<HeroComponent>().With<HeroStates.Ability.OnTarget>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in casting)
        {
            triggers.Remove(hero);
            if (!KeepOnTarget(hero, ref aims.Get(hero), deltaTime))
                heroes.Get(hero).stateMachine.FinishSkill();
        }
    }

    bool KeepOnTarget(Entity hero, ref HeroStates.Ability.OnTarget aim, float deltaTime)
    {
        // Without a live target or an ability model there is nothing to aim at or to time, so the
        // state ends without the keep delay.
        if (!World.IsLive(aim.targetEntity) || abilities.Get(skills.Get(hero).skillEntity).model is not { } ability)
            return false;

        // A long cast takes its time to find the target, too.
        sights.Steer(hero, lines.BestPointOf(hero, aim.targetEntity), SteeringSpeed / MathF.Max(ability.Cast.castDelay, 1), deltaTime);
        // Refilled for as long as the cast lasts. After it, frames of 0.15 s bring 0.2 to 0.05 and
        // then below zero, which ends the state.
        aim.keepDelay = casts.Has(hero) ? KeepDelay : aim.keepDelay - deltaTime;
        return aim.keepDelay > 0;
    }
}
