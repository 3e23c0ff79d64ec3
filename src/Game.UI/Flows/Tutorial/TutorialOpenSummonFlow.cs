/*
 * Registers the first summon lesson and plays it: an intro, the purchase of a single summon, then
 * the switch to the radio tab.
 */
using Game.Domain.Summons;
using Game.UI.Flows.Hub;

namespace Game.UI.Flows.Tutorial;

/// <summary>Calls the first friend with the booster that the first mission has paid.</summary>
public readonly record struct TutorialOpenSummonFlow(string TutorialKey) : IFlow;

sealed class TutorialOpenSummonFlowRunner : IFlowRunner<TutorialOpenSummonFlow>
{
    [Inject] readonly SummonsModel summons;

    public TutorialOpenSummonFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.OPEN_SUMMON, static key => new TutorialOpenSummonFlow(key), IsPaid);

    public async Task Execute(FlowContext context, TutorialOpenSummonFlow flow)
    {
        await context.RootNavigator.PushSummonIntro();
        // IsPaid was asked before the intro, so the price is checked again here. The count of 1
        // leaves any further boosters unspent, unlike TutorialPurchaseSummonFlow, which spends
        // them all.
        if (summons.Get(CoreConstants.Summons.SUMMON_SINGLE) is { IsPurchaseAvailable: true } summon)
            context.Execute(new PurchaseSummonCommand(summon.Key, 1));
        // The tab opens whatever was bought.
        await context.InitiateFlow(new SwitchTabFlow(CoreConstants.MainTabs.RADIO));
    }

    bool IsPaid() => summons.CanOpenSingle;
}
