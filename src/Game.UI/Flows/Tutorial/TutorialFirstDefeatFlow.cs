using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Game.Domain.Teams;

namespace Game.UI.Flows.Tutorial;

/// <summary>Comforts the player, and has the hub open where heroes are trained.</summary>
public readonly record struct TutorialFirstDefeatFlow(string TutorialKey) : IFlow;

sealed class TutorialFirstDefeatFlowRunner : IFlowRunner<TutorialFirstDefeatFlow>
{
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly LocationsModel locations;
    [Inject] readonly TeamsModel teams;

    public TutorialFirstDefeatFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.FIRST_DEFEAT, static key => new TutorialFirstDefeatFlow(key), IsPaid);

    public async Task Execute(FlowContext context, TutorialFirstDefeatFlow flow)
    {
        await context.RootNavigator.PushTutorialPopup(flow.TutorialKey, withTransition: true);
        context.Execute(new RequestHubTabCommand(CoreConstants.MainTabs.HEROES));
    }

    // Training is no comfort while a place in the team was left empty.
    bool IsPaid() => heroes.IsTrainingAvailableToSessionTeam && !teams.Get(locations.Current!.Team).HasFreePlace;
}
