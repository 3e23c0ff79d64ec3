using Engine.Hosting;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Units;
using Game.ECS.Scripts;
using Game.ECS.Systems.Input;

namespace Game.ECS.Systems.Aiming;

/// <summary>A press puts the crosshair on what lies under the mouse, and keeps it there until the hero is up, though the camera comes closer and an enemy may run.
/// Then it goes exactly as far as the player's hand. Nothing holds it back: the least move ends an aim lock.</summary>
public sealed class HeroAimFromInputSystem : SystemBase
{
    const float TurnTime = 0.25f;

    [Inject] readonly Clock clock;
    [Inject] readonly HeroSights sights;
    [Inject] readonly TouchInputSystem touch;
    [Inject] readonly HeroPointingSystem pointing;
    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<InputComponent> inputs;
    [Inject] readonly ComponentStore<HeroAimFromInputComponent> aims;
    [Inject] readonly ComponentStore<HeroAimPressComponent> presses;
    [Inject] readonly ComponentStore<HeroAimLockComponent> locks;
    [Inject] readonly ComponentStore<HeroAimToggleActiveMarker> scopes;
    [Inject] readonly ComponentStore<AimingMarker> risen;
    [Inject] readonly ComponentStore<UnitDeadMarker> fallen;

    Filter steered;
    Filter pressing;

    public override void OnAwake()
    {
        steered = World.Filter
            .With<HeroSelectedMarker>().With<InputComponent>().With<HeroAimFromInputComponent>().With<HeroCameraComponent>().With<AimTargetComponent>()
            .Without<InputBlockedMarker>().Without<AbilityOwnerCastMarker>().Build();
        pressing = World.Filter.With<HeroAimPressComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in pressing)
            if (!touch.IsHolding || risen.Has(hero))
                presses.Remove(hero);
        // A click while the hero can't aim is dropped. If the button is still held, the press counts as soon as the hero can.
        if (steered.IsEmpty && !touch.IsHolding)
            touch.TryTakePress(out _);

        foreach (var hero in steered)
        {
            // Through a scope a press only holds the breath.
            if (touch.TryTakePress(out var place) && !scopes.Has(hero))
                Press(hero, place);
            Move(hero, inputs.Get(hero).direction.AsVector2());
        }
    }

    void Press(Entity hero, Vector2 place)
    {
        var seen = pointing.Find(hero, place);
        var owner = Entity.Invalid;
        if (seen.Collider != null)
            HitBox.TryGetEntity(seen.Collider, out owner, out _);
        presses.Set(hero, new HeroAimPressComponent
        {
            target = seen.Collider,
            owner = owner,
            offset = seen.Collider is { } target ? seen.Point - target.Middle : default,
            point = seen.Point,
            isWorthShot = seen.IsWorthShot,
        });
        locks.Remove(hero);
        aims.Get(hero).restTime = 0;
        // When the hero is up already, the picture over the shoulder would jump without this.
        cameras.Get(hero).aimCamera.Glide(TurnTime);
    }

    void Move(Entity hero, Vector2 way)
    {
        if (presses.Has(hero))
        {
            ref var press = ref presses.Get(hero);
            if (press.target is { IsLive: true } target && IsStanding(press.owner))
                press.point = target.Middle + press.offset;
            sights.AimAt(hero, press.point, press.way += way);
        }
        else
            sights.Move(hero, way);

        ref var aim = ref aims.Get(hero);
        aim.restTime += clock.FrameSeconds; // of a frame's steps only the first hears of the hand
        if (way == Vector2.Zero)
            return;
        aim.restTime = 0;
        locks.Remove(hero);
    }

    // Scenery has no owner and always stands.
    bool IsStanding(Entity owner) => owner == Entity.Invalid || (World.IsLive(owner) && !fallen.Has(owner));
}
