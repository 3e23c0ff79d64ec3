using Engine.Tasks;
using Game.Domain.AdOffers;
using Game.Domain.Analytics;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.MainMenu;
using Game.Domain.Navigation;
using Game.Domain.Units;
using Game.ECS.Systems.Heroes;
using Game.ECS.Systems.Input;
using Game.ECS.Systems.Time;
using Game.ECS.Systems.WorldView;
using Game.UI.Flows.Heroes;
using Velmora.Analytics;
using Velmora.DropSystem;

namespace Game.UI.Flows.Battle;

/// <summary>How every kind of battle ends: it is frozen, its outcome recorded and shown, and the player led back to the hub.</summary>
abstract class GameOverCheckFlowRunner<TFlow> : GameOverCheck, IFlowRunner<TFlow> where TFlow : struct, IFlow
{
    public Task Execute(FlowContext context, TFlow flow) => Check(context);
}

/// <summary>The steps of that end. A generic class is compiled anew for every flow, which would delay the end of the first battle of each kind, so they stand in one that isn't.</summary>
abstract class GameOverCheck
{
    const float SecondsToReadTheScore = 0.2f;
    const float LastFallTimeScale = 0.25f;
    const float LastFallSeconds = 1;

    [Inject] protected readonly LocationsModel locations;
    [Inject] protected readonly HeroesModel heroes;
    [Inject] protected readonly AliveUnitsModel units;
    [Inject] protected readonly MainMenuStateModel mainMenu;
    [Inject] protected readonly NavigationModel navigation;
    [Inject] protected readonly InputBlockSystem input;
    [Inject] protected readonly HeroInvulnerabilitySystem invulnerability;
    [Inject] protected readonly HeroAnimatorSystem heroAnimator;
    [Inject] protected readonly HeroStatusBarDynamicDataSystem statusBars;
    [Inject] protected readonly AimTargetDynamicDataSystem crosshairs;
    [Inject] protected readonly SlowMotionSystem slowMotion;
    [Inject] protected readonly IAnalytics analytics;

    protected virtual float SecondsBeforeResult => 1;

    /// <summary>Whether the player may double the rewards of a victory by watching an advertisement.</summary>
    protected virtual bool HasWinOffer => false;

    protected virtual bool ProtectsHeroes => true;

    // Doesn't wait for bodies that are never taken away.
    bool IsDeathAnimationPending => Array.Exists(units.Values, static unit => unit is { WaitDeathAnimation: true, IsDead: true, KeepAlive: false });

    protected async Task Check(FlowContext context)
    {
        var location = locations.Current!;
        // If both come in the same frame, it is a victory.
        var completed = IsWon(location);
        if (completed || IsLost(location))
        {
            // The camera that followed the last bullet has already taken the score away.
            if (location.BeginsUnnoticed)
                mainMenu.HudIsVisible = false;
            if (IsDeathAnimationPending)
                context.RequestAppUpdateFlow();
            else
                await End(context, location, completed);
        }
        // This command is a change too and brings the next update, so a running mission is checked in every frame.
        if (IsMission(location))
            context.Execute(new CompleteLocationFinishCheckCommand());
    }

    protected abstract bool IsWon(LocationModel location);

    protected virtual bool IsLost(LocationModel location) => heroes.IsSessionTeamDead;

    /// <summary>Runs right after the outcome is recorded.</summary>
    protected virtual void OnRecorded(FlowContext context) { }

    /// <summary>Runs after the result screen, before the hub is loaded.</summary>
    protected virtual Task AfterResult(FlowContext context) => Task.CompletedTask;

    // Whether the battle is a mission of the campaign.
    static bool IsMission(LocationModel location) => location.HubTab == null;

    async Task End(FlowContext context, LocationModel location, bool completed)
    {
        Freeze();
        // Recorded at once: whoever closes the window after the last shot has won all the same.
        var drops = Record(context, location, completed);
        try
        {
            OnRecorded(context);
            await Linger(location.IsTriumph);
            await context.InitiateFlow(new OpenGameOverAndWaitFlow(drops, completed));
            if (IsMission(location))
                await context.InitiateFlow(new OpenHeroFirstPreviewFlow());
            await AfterResult(context);
        }
        finally
        {
            // Also after a failure, or the next check would pay the rewards again.
            context.Execute(new RequestEnterHubCommand(navigation.RequestedHubTab ?? location.HubTab));
        }
    }

    void Freeze()
    {
        input.Block();
        if (ProtectsHeroes)
            invulnerability.EnableInvulnerability();
        statusBars.HideStatusBars();
        crosshairs.HideAllCrosshair();
    }

    IReadOnlyList<Drop> Record(FlowContext context, LocationModel location, bool completed)
    {
        var drops = context.Execute(new GetLocationDropCommand(location.Key, completed), default(IReadOnlyList<Drop>)!);
        if (completed)
            context.Execute(new CompleteLocationCommand(location.Key));
        else
            context.Execute(new DefeatLocationCommand(location.Key));
        if (completed && HasWinOffer)
            context.Execute(new ConfigureAdOfferRewardCommand(CoreConstants.AdOffers.WIN_SCREEN, drops));
        if (IsMission(location))
            analytics.Send(new MissionFinishAnalyticsEvent(completed, location.LevelNumber, (long)heroes.SessionTeamPowerRating.ToDoubleUnsafe()));
        return drops;
    }

    async Task Linger(bool isTriumph)
    {
        if (SecondsBeforeResult <= 0)
        {
            mainMenu.HudIsVisible = false;
            return;
        }
        slowMotion.TurnOffSlowMotion(instantly: true); // a lesson's would outlast it
        slowMotion.TurnOnSlowMotion(LastFallTimeScale, LastFallSeconds);
        if (isTriumph)
            heroAnimator.PlayVictory();
        await Wait.Seconds(SecondsToReadTheScore);
        mainMenu.HudIsVisible = false;
        await Wait.Seconds(SecondsBeforeResult - SecondsToReadTheScore);
    }
}
