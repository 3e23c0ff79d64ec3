using Game.Domain.Tutorials;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Heroes;
using Game.ECS.Systems.Input;

namespace Game.ECS.Systems.Tutorials;

/// <summary>Tells a newcomer how to rise and shoot, and guides his crosshair to an enemy, until he has hit one himself.</summary>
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
            // A friend who is taken over while he fires still hits by himself.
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
