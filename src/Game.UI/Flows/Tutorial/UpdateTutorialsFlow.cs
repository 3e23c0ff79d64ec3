using Game.Domain.Bursts;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Items;
using Game.Domain.MainTabs;
using Game.Domain.SpecialOrders;
using Game.Domain.Summons;
using Game.Domain.Tutorials;
using Game.UI.Widgets.Teams;

namespace Game.UI.Flows.Tutorial;

/// <summary>Shows the steps that are due at a place, one after the other. A step waits while the player can't pay for its first action.</summary>
public readonly record struct UpdateTutorialsFlow(TutorialPlacement Placement) : IFlow;

sealed class UpdateTutorialsFlowRunner(TutorialsModel tutorials, MainTabsModel mainTabs) : IFlowRunner<UpdateTutorialsFlow>
{
    const string TeamScreen = "team_screen";

    [Inject] readonly SummonsModel summons;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly SquadSlotsModel squadSlots;
    [Inject] readonly ReceivedItemsModel items;
    [Inject] readonly SpecialOrdersModel specialOrders;
    [Inject] readonly BurstsModel bursts;

    public async Task Execute(FlowContext context, UpdateTutorialsFlow flow)
    {
        foreach (var step in tutorials.Values)
            if (step.Placement == flow.Placement && step.IsActive && IsItsScreenShown(context, step) && IsPaid(step.Key))
                await context.InitiateFlow(new ShowTutorialFlow(step.Key));
    }

    // Most steps begin in the hub, with no other screen over it.
    bool IsItsScreenShown(FlowContext context, TutorialModel step) => step.Key switch
    {
        // All teams share this screen, so the team is checked too.
        CoreConstants.Tutorials.GATHER_TEAM => context.RootNavigator.TopmostRoute.Key == TeamScreen
            && TeamMenuWidget.GlobalKey.CurrentState?.TeamKey == CoreConstants.Teams.TUTORIAL_TEAM_4,
        CoreConstants.Tutorials.UPGRADES => context.RootNavigator.RouteCount == 1 && mainTabs is { AnyTabInTransition: false, SelectedTab.Key: CoreConstants.MainTabs.HEROES },
        _ => step.Placement != TutorialPlacement.Hub || context.RootNavigator.RouteCount == 1,
    };

    // A mission pays for the lesson that follows it, but players who won it in an older version of the game may have got something else.
    bool IsPaid(string lesson) => lesson switch
    {
        // Packs that are bought already only wait to be opened.
        CoreConstants.Tutorials.OPEN_SUMMON or CoreConstants.Tutorials.PURCHASE_SUMMON =>
            summons.NextSummon != null || (summons.TryGet(CoreConstants.Summons.SUMMON_SINGLE, out var summon) && summon.IsPurchaseAvailable),
        CoreConstants.Tutorials.UPGRADES => squadSlots.Values is not [{ LevelUpAvailability.Type: HeroLevelUpAvailabilityType.NotEnoughCurrency }, ..],
        CoreConstants.Tutorials.FIRST_DEFEAT => heroes.IsTrainingAvailableToSessionTeam,
        CoreConstants.Tutorials.FUSE => heroes.GetByKey(CoreConstants.Heroes.LollyQuin) is not { FuseAvailability.Type: HeroFuseAvailabilityType.NotEnoughCurrency },
        CoreConstants.Tutorials.EQUIPMENT => items.Values.Count > 0,
        CoreConstants.Tutorials.SPECIAL_MISSION => specialOrders.TryFind(static order => order.CanBeFought, out _),
        CoreConstants.Tutorials.BURST => bursts.TryFind(static burst => burst is { CanUpgrade: true, Hero.InSquad: true }, out _),
        _ => true,
    };
}
