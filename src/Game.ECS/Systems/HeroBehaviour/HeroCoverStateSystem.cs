using Engine.Audio;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Systems.Heroes;

namespace Game.ECS.Systems.HeroBehaviour;

/// <summary>A hero in cover rises when there is the wish to aim and a round to fire, even in the middle of a reload.</summary>
public sealed class HeroCoverStateSystem : HeroOnGuardStateSystem
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroStates.Cover> covers;
    [Inject] readonly ComponentStore<AimActivateMarker> wishes;
    [Inject] readonly SoundWorld sounds;

    Filter loadedInCover;

    public override void OnAwake() => loadedInCover = World.Filter.With<HeroComponent>().With<HeroStates.Cover>().With<WeaponHasAmmoMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in loadedInCover)
        {
            ref var hero = ref heroes.Get(entity);
            if (TryAutoCast(ref hero, deltaTime) || !(wishes.Has(entity) || AlwaysAims))
                continue;
            if ((covers.Get(entity).startAimDelay -= deltaTime) > 0)
                continue;
            hero.stateMachine.StartAiming();
            sounds.PlayAtHero(World, entity, "aim_up");
        }
    }
}
