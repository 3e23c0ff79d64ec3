/*
 * Shows the stealth shooting tip while at least one hero matches the ready filter, and its second
 * message while the selected hero aims. Both flags are worked out anew each frame while the lesson
 * is active. The end of the lesson goes through TutorialAlertNotificationSystem, which completes
 * it.
 */
using Game.Domain.Heroes;
using Game.Domain.Tutorials;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;

namespace Game.ECS.Systems.Tutorials;

/// <summary>Tells players in their first stealth mission how to shoot from hiding, until the first shot.</summary>
public sealed class TutorialStealthShootingCheckSystem : SystemBase
{
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly TutorialAlertNotificationSystem lessons;
    [Inject] readonly HeroesModel heroes;

    Filter ready;
    Filter aiming;

    public override void OnAwake()
    {
        ready = World.Filter.With<HeroInStealthMarker>().Without<HeroAimOnToggleMarker>().Without<InputBlockedMarker>().Without<HeroStates.Patrol>().Build();
        aiming = World.Filter.With<HeroComponent>().With<HeroSelectedMarker>().With<AimingMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        var tip = tutorials.StealthShootingTip;
        if (!tip.IsActive)
            return;
        tip.IsVisibleInGameplay = !ready.IsEmpty;
        tip.ShowSecondaryMessageInGameplay = !aiming.IsEmpty;
        // Reads the flag set just above: shots already fired don't end the lesson while no hero is
        // ready.
        if (tip.IsVisibleInGameplay && heroes.Selected is { ShotCount: > 0 })
            lessons.Finish(tip);
    }
}
