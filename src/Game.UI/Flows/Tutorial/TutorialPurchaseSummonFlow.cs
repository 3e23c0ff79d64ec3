/*
 * Registers the lesson on buying many summons and plays it in one of two ways. Normally it shows a
 * popup, switches to the radio tab, points at the button for ten, buys and opens the packs. When
 * packs already wait and no more can be bought, it goes straight to the tab.
 */
using Engine.Tasks;
using Game.Domain.Summons;
using Game.UI.Flows.Hub;

namespace Game.UI.Flows.Tutorial;

/// <summary>Spends all boosters at once, after a mission has paid ten of them.</summary>
public readonly record struct TutorialPurchaseSummonFlow(string TutorialKey) : IFlow;

sealed class TutorialPurchaseSummonFlowRunner : IFlowRunner<TutorialPurchaseSummonFlow>
{
    [Inject] readonly SummonsModel summons;

    public TutorialPurchaseSummonFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.PURCHASE_SUMMON, static key => new TutorialPurchaseSummonFlow(key), IsPaid);

    public async Task Execute(FlowContext context, TutorialPurchaseSummonFlow flow)
    {
        if (!summons.TryGet(CoreConstants.Summons.SUMMON_SINGLE, out var summon))
            return;
        // An interrupted lesson has bought its packs already. They wait behind the tab.
        if (summons.NextSummon != null && !summon.IsPurchaseAvailable)
        {
            await context.InitiateFlow(new SwitchTabFlow(CoreConstants.MainTabs.RADIO));
            return;
        }
        await context.RootNavigator.PushTutorialPopup(flow.TutorialKey, withTransition: true);
        await context.InitiateFlow(new SwitchTabFlow(CoreConstants.MainTabs.RADIO));
        await Wait.Seconds(0.4f);
        await context.InitiateFlow(new ShowTutorialPointerFlow(flow.TutorialKey, "summons", "summons_x10"));
        // Asked again after the popup and pointer, because the player's boosters can change during
        // those waits.
        if (!summon.IsPurchaseAvailable)
            return;
        // The count is read at this moment, not fixed at ten: with 12 affordable, one command buys
        // 12.
        context.Execute(new PurchaseSummonCommand(summon.Key, summon.AvailableToPurchase));
        // Reached just after a purchase, so there are packs to open.
        await context.InitiateFlow(new SummonOpeningFlow());
    }

    bool IsPaid() => summons.CanOpenSingle;
}
