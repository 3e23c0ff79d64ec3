using Game.Domain.Tutorials;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Heroes;
using Game.ECS.Systems.Input;

namespace Game.ECS.Systems.Tutorials;

/// <summary>Tells newcomers how to rise and shoot, and guides their crosshair to an enemy, until they have hit one themselves.</summary>
public sealed class TutorialShootingCheckSystem : SystemBase
{
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly TutorialAlertNotificationSystem lessons;
    [Inject] readonly TouchInputSystem touch;
    [Inject] readonly EventChannel<HeroShotHitEvent> hits;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<HeroAimGuideMarker> guides;

    Filter squad;
    Filter aiming;

    public override void OnAwake()
    {
        squad = World.Filter.With<HeroComponent>().Build();
        aiming = World.Filter.With<HeroComponent>().With<HeroSelectedMarker>().With<AimingMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        var tip = tutorials.ShootingTip;
        if (tip.IsActive)
        {
            tip.IsVisibleInGameplay = aiming.IsEmpty;
            // A friend who was firing when the player took over still hits without the player, so the button has to be held.
            if (touch.IsHolding && HasPlayerHit())
                lessons.Finish(tip);
        }
        foreach (var hero in squad)
            guides.Toggle(hero, tip.IsPending && selected.Has(hero));
    }

    bool HasPlayerHit()
    {
        foreach (ref readonly var hit in hits.Current)
            if (hit.IsHeroSelected)
                return true;
        return false;
    }
}
