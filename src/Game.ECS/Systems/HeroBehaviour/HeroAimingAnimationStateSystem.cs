using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.HeroBehaviour;

/// <summary>Raises heroes from cover and lowers them again, as their states ask.</summary>
public sealed class HeroAimingAnimationStateSystem : SystemBase
{
    // Casts keep their own pace, however heavy the weapon is.
    const float CastSpeed = 3;

    [Inject] readonly ComponentStore<HeroComponent> heroes;

    Filter squad;

    public override void OnAwake() => squad = World.Filter.With<HeroComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in squad)
        {
            ref var hero = ref heroes.Get(entity);
            hero.aimingWeight = Math.Clamp(hero.aimingWeight + RisingSpeed(hero) * deltaTime, 0, 1);
        }
    }

    static float RisingSpeed(in HeroComponent hero)
    {
        if (hero.stateMachine.StateIs(HeroFsm.SkillOnTarget))
            return CastSpeed;
        if (hero.stateMachine.StateIs(HeroFsm.SkillIdle))
            return -CastSpeed;
        return (hero.stateMachine.StateIs(HeroFsm.Aiming) ? 1 : -1) / MathF.Max(hero.model.Def.aimingTransitionTime, 0.001f);
    }
}
