using Engine.Hosting;
using Game.Domain.Locations;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Events;
using Game.ECS.Events.Input;
using Game.ECS.Systems.Input;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.ECS.Systems.Heroes;

/// <summary>A double tap sends the whole squad into cover. It comes out again when the player presses anew to fire.</summary>
public sealed class HeroSwitchAutoCoverSystem : SystemBase
{
    // Nobody comes up sooner than after this time.
    const float KeepTime = 0.3f;

    [Inject] readonly Clock clock;
    [Inject] readonly TouchInputSystem touch;
    [Inject] readonly LocationsModel locations;
    [Inject] readonly EventChannel<InputDoubleClickEvent> doubleTaps;
    [Inject] readonly EventChannel<AlertNotificationEvent> alerts;
    [Inject] readonly EventChannel<AlertNotificationHideRequestedEvent> alertHides;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<InputComponent> inputs;
    [Inject] readonly ComponentStore<HeroAutoAimMarker> autoAims;
    [Inject] readonly ComponentStore<HeroAutoCoverMarker> covered;
    [Inject] readonly ComponentStore<HeroAutoCoverKeepMarker> kept;

    Filter squad;
    Filter keptDown;
    Filter steeredAndAiming;
    bool isAutoCoverState;

    // The finger of the second tap is still down, which is no order to fire.
    bool isSecondTapHeld;

    public override void OnAwake()
    {
        squad = World.Filter.With<HeroComponent>().Build();
        keptDown = World.Filter.With<HeroAutoCoverKeepMarker>().Build();
        steeredAndAiming = World.Filter.With<InputComponent>().With<HeroSelectedMarker>().With<AimingMarker>().Without<InputBlockedMarker>().Build();
        (isAutoCoverState, isSecondTapHeld) = (false, false);
    }

    public override void OnUpdate(float deltaTime)
    {
        if (locations.Current is { BeginsUnnoticed: true })
            return;
        isSecondTapHeld &= touch.IsHolding;
        foreach (var hero in keptDown)
            if ((kept.Get(hero).delay -= deltaTime) <= 0 && !isSecondTapHeld)
                kept.Remove(hero);
        if (!keptDown.IsEmpty)
            return;

        var isFiring = !steeredAndAiming.IsEmpty && inputs.Get(steeredAndAiming.First()).isHolding;
        if (isAutoCoverState && isFiring)
            LeaveCover();
        // A hero with auto-aim is up already at the second tap, and in slow motion a hero who was aiming is still up: both may take cover all the same.
        else if (!isAutoCoverState && !doubleTaps.Current.IsEmpty && (!isFiring || clock.SlowMotion < 1 || autoAims.Has(steeredAndAiming.First())))
            TakeCover();
    }

    void TakeCover()
    {
        (isAutoCoverState, isSecondTapHeld) = (true, touch.IsHolding);
        foreach (var hero in squad)
        {
            heroes.Get(hero).model.IsInAutoCoverState = true;
            covered.Add(hero);
            kept.Add(hero).delay = KeepTime;
        }
        alerts.NextFrame(new AlertNotificationEvent(AlertTypes.CharactersTookCover, CHARACTERS_TOOK_COVER, ReplaceCurrent: true));
    }

    void LeaveCover()
    {
        isAutoCoverState = false;
        foreach (var hero in squad)
        {
            heroes.Get(hero).model.IsInAutoCoverState = false;
            covered.Remove(hero);
        }
        alertHides.NextFrame(new AlertNotificationHideRequestedEvent(CHARACTERS_TOOK_COVER));
    }
}
