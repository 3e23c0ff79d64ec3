using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.HeroBehaviour;

/// <summary>During a cast that needs no aim, the hero doesn't fire until the cast and its animation are over.</summary>
public sealed class HeroSkillIdleStateSystem : SystemBase
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<AbilityOwnerCastMarker> casts;
    [Inject] readonly ComponentStore<AbilityAnimationTimeMarker> animations;
    [Inject] readonly ComponentStore<WeaponTriggerMarker> triggers;

    Filter casting;

    public override void OnAwake() => casting = World.Filter.With<HeroComponent>().With<HeroStates.Ability.Idle>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in casting)
        {
            triggers.Remove(hero);
            if (!casts.Has(hero) && !animations.Has(hero))
                heroes.Get(hero).stateMachine.FinishSkill();
        }
    }
}
