using Game.Domain.Heroes;
using Game.Domain.Navigation;

namespace Game.UI.Flows.Tutorial;

/// <summary>Comforts the player, and has the hub open where heroes are trained.</summary>
public readonly record struct TutorialFirstDefeatFlow(string TutorialKey) : IFlow;

sealed class TutorialFirstDefeatFlowRunner : IFlowRunner<TutorialFirstDefeatFlow>
{
    [Inject] readonly HeroesModel heroes;

    public TutorialFirstDefeatFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.FIRST_DEFEAT, static key => new TutorialFirstDefeatFlow(key), IsPaid);

    public async Task Execute(FlowContext context, TutorialFirstDefeatFlow flow)
    {
        await context.RootNavigator.PushTutorialPopup(flow.TutorialKey, withTransition: true);
        context.Execute(new RequestHubTabCommand(CoreConstants.MainTabs.HEROES));
    }

    bool IsPaid() => heroes.IsTrainingAvailableToSessionTeam;
}
