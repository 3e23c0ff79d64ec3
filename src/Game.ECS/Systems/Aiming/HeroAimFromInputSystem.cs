using Engine.Hosting;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;

namespace Game.ECS.Systems.Aiming;

/// The crosshair goes exactly as far as the player's hand. Nothing holds it back: the least move ends an aim lock.
public sealed class HeroAimFromInputSystem : SystemBase
{
    [Inject] readonly Clock clock;
    [Inject] readonly HeroSights sights;
    [Inject] readonly ComponentStore<InputComponent> inputs;
    [Inject] readonly ComponentStore<HeroAimFromInputComponent> aims;
    [Inject] readonly ComponentStore<HeroAimLockComponent> locks;

    Filter steered;

    public override void OnAwake() => steered = World.Filter
        .With<HeroSelectedMarker>().With<InputComponent>().With<HeroAimFromInputComponent>().With<HeroCameraComponent>().With<AimTargetComponent>()
        .Without<InputBlockedMarker>().Without<AbilityOwnerCastMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in steered)
        {
            var way = inputs.Get(hero).direction.AsVector2();
            sights.Move(hero, way);

            ref var aim = ref aims.Get(hero);
            aim.restTime += clock.UnscaledDeltaTime;
            if (way == Vector2.Zero)
                continue;
            aim.restTime = 0;
            locks.Remove(hero);
        }
    }
}
