using Engine.Tasks;
using Game.Domain.AdOffers;
using Game.Domain.Analytics;
using Game.Domain.Campaigns;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.MainMenu;
using Game.Domain.Navigation;
using Game.Domain.Units;
using Game.ECS.Systems.Heroes;
using Game.ECS.Systems.Input;
using Game.ECS.Systems.Time;
using Game.ECS.Systems.WorldView;
using Velmora.Analytics;
using Velmora.DropSystem;

namespace Game.UI.Flows.Battle;

/// Ends a mission of the campaign when its enemies or its heroes are down: records the outcome, shows it, and leads back to the hub.
public readonly record struct CheckGameOverFlow : IFlow;

sealed class CheckGameOverFlowRunner(
    LocationsModel locations,
    HeroesModel heroes,
    AliveUnitsModel units,
    CampaignsModel campaigns,
    MainMenuStateModel mainMenu,
    InputBlockSystem input,
    HeroInvulnerabilitySystem invulnerability,
    HeroAnimatorSystem heroAnimator,
    HeroStatusBarDynamicDataSystem statusBars,
    AimTargetDynamicDataSystem crosshairs,
    SlowMotionSystem slowMotion,
    IAnalytics analytics) : IFlowRunner<CheckGameOverFlow>
{
    const float SecondsBeforeResult = 1.5f;
    const float SecondsToReadTheScore = 0.2f;
    const float LastFallTimeScale = 0.25f;
    const float LastFallSeconds = 1;

    public async Task Execute(FlowContext context, CheckGameOverFlow flow)
    {
        var location = locations.Current!;
        // When the last enemy and the last hero fall together, the street is held.
        var completed = location.IsCleared;
        if ((completed || heroes.IsSessionTeamDead) && !IsDeathAnimationPending)
            await End(context, location, completed);

        // This is a change too, so a running mission is checked in every frame.
        context.Execute(new CompleteLocationFinishCheckCommand());
    }

    // A body that is never taken away must not be waited for.
    bool IsDeathAnimationPending => Array.Exists(units.Values, static unit => unit is { WaitDeathAnimation: true, IsDead: true, KeepAlive: false });

    async Task End(FlowContext context, LocationModel location, bool completed)
    {
        input.Block();
        invulnerability.EnableInvulnerability();
        statusBars.HideStatusBars();
        crosshairs.HideAllCrosshair();
        // Recorded at once: whoever closes the window after the last shot has won all the same.
        var drops = Record(context, location, completed);

        slowMotion.TurnOnSlowMotion(LastFallTimeScale, LastFallSeconds);
        if (completed)
            heroAnimator.PlayVictory();
        try
        {
            await Wait.Seconds(SecondsToReadTheScore);
            mainMenu.HudIsVisible = false;
            await Wait.Seconds(SecondsBeforeResult - SecondsToReadTheScore);
            await context.InitiateFlow(new OpenGameOverAndWaitFlow(drops, completed));
        }
        finally
        {
            // Also after a failure, or the next check would pay the rewards again.
            context.Execute(new RequestEnterHubCommand(null));
        }

        if (campaigns.Current!.AllMissionsCompletedWithoutVictory)
            context.Execute(new SelectNextCampaignCommand());
    }

    IReadOnlyList<Drop> Record(FlowContext context, LocationModel location, bool completed)
    {
        var drops = context.Execute(new GetLocationDropCommand(location.Key, completed), default(IReadOnlyList<Drop>)!);
        if (completed)
        {
            context.Execute(new CompleteLocationCommand(location.Key));
            context.Execute(new ConfigureAdOfferRewardCommand(CoreConstants.AdOffers.WIN_SCREEN, drops));
        }
        else
            context.Execute(new DefeatLocationCommand(location.Key));

        analytics.Send(new MissionFinishAnalyticsEvent(completed, location.LevelNumber, (long)heroes.SessionTeamPowerRating.ToDoubleUnsafe()));
        return drops;
    }
}
