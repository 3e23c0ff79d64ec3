/*
 * Registers the burst lesson with a condition that a squad hero has a burst to upgrade. The lesson
 * shows a popup, opens that hero's gear menu and points at the burst there.
 */
using Engine.Tasks;
using Game.Domain.Bursts;
using Game.Domain.Heroes;
using Game.UI.Flows.Heroes;

namespace Game.UI.Flows.Tutorial;

/// <summary>Shows the burst of the first hero of the squad whose burst can be made better.</summary>
public readonly record struct TutorialBurstFlow(string TutorialKey) : IFlow;

sealed class TutorialBurstFlowRunner : IFlowRunner<TutorialBurstFlow>
{
    [Inject] readonly SquadSlotsModel squadSlots;
    [Inject] readonly BurstsModel bursts;

    public TutorialBurstFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.BURST, static key => new TutorialBurstFlow(key), IsPaid);

    public async Task Execute(FlowContext context, TutorialBurstFlow flow)
    {
        // The hero is looked up anew, since the condition was checked earlier and its result isn't
        // kept.
        if (FindHero() is not { } heroGuid)
            return;
        await context.RootNavigator.PushTutorialPopup(flow.TutorialKey, withTransition: true);
        await context.InitiateFlow(new OpenHeroGearMenuFlow(heroGuid));
        // The player can leave during this half second, so PointOn checks that the heroes menu is
        // still on top.
        await Wait.Seconds(0.5f);
        await context.PointOn("heroes_menu", new(CoreConstants.TutorialMessages.BURST_MENU, "heroes", "burst", ShowMessageAtFooter: true, PassesPressOn: true));
    }

    /// <summary>
    /// Goes by slot order: with an empty slot, then hero A without an upgrade and hero B with one,
    /// it gives B. If nobody qualifies it gives null.
    /// </summary>
    string? FindHero() => squadSlots.Values.Select(static slot => slot.HeroGuid).FirstOrDefault(CanUpgradeBurst);

    /// <summary>
    /// Hero is read only for bursts that can be upgraded, as CanUpgrade is tested first.
    /// </summary>
    bool CanUpgradeBurst(string? heroGuid) => bursts.Values.Any(burst => burst.CanUpgrade && burst.Hero!.Guid == heroGuid);

    bool IsPaid() => FindHero() != null;
}
