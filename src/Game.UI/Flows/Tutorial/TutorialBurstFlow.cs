using Engine.Tasks;
using Game.Domain.Heroes;
using Game.UI.Flows.Heroes;

namespace Game.UI.Flows.Tutorial;

/// Shows the burst of the first hero of the squad.
public readonly record struct TutorialBurstFlow(string TutorialKey) : IFlow;

sealed class TutorialBurstFlowRunner : IFlowRunner<TutorialBurstFlow>
{
    [Inject] readonly SquadSlotsModel squadSlots;

    public TutorialBurstFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.BURST, static key => new TutorialBurstFlow(key));

    public async Task Execute(FlowContext context, TutorialBurstFlow flow)
    {
        if (squadSlots.Values.FirstOrDefault(static slot => slot.IsOccupied)?.HeroGuid is not { } heroGuid)
            return;
        await context.RootNavigator.PushTutorialPopup(flow.TutorialKey, withTransition: true);
        await context.InitiateFlow(new OpenHeroGearMenuFlow(heroGuid));
        await Wait.Seconds(0.5f);
        await context.InitiateFlow(new ShowTutorialPointerFlow(CoreConstants.TutorialMessages.BURST_MENU, "heroes", "burst", ShowMessageAtFooter: true));
    }
}
