/*
 * Registers the fuse lesson with TutorialScripts, then plays it when the step is due. After a
 * popup it opens the hero's gear menu, points at the tier-up button, and on success opens the
 * tier-up menu and points there as well. The hero is looked up through Lolly, both for the payment
 * check and for the lesson.
 */
using Engine.Tasks;
using Game.Domain.Heroes;
using Game.UI.Flows.Heroes;

namespace Game.UI.Flows.Tutorial;

/// <summary>Leads to the button that raises a hero's tier. A mission has paid for Lolly's first one.</summary>
public readonly record struct TutorialFuseFlow(string TutorialKey) : IFlow;

sealed class TutorialFuseFlowRunner : IFlowRunner<TutorialFuseFlow>
{
    [Inject] readonly HeroesModel heroes;

    public TutorialFuseFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.FUSE, static key => new TutorialFuseFlow(key), IsPaid);

    HeroModel? Lolly => heroes.GetByKey(CoreConstants.Heroes.LollyQuin);

    public async Task Execute(FlowContext context, TutorialFuseFlow flow)
    {
        if (Lolly is not { } hero)
            return;
        await context.RootNavigator.PushTutorialPopup(flow.TutorialKey, withTransition: true);
        await context.InitiateFlow(new OpenHeroGearMenuFlow(hero.Guid));
        await Wait.Seconds(0.1f);
        // A false result ends the lesson here, so the tier-up menu isn't opened over a pointer
        // that didn't succeed.
        if (!await context.PointOn("heroes_menu", new(flow.TutorialKey, "heroes", "tier_up_btn")))
            return;
        await context.InitiateFlow(new OpenHeroTierUpMenuFlow(hero.Guid));
        await context.PointOn("tier_up_menu", new(CoreConstants.TutorialMessages.TIER_MENU, "heroes", "tier_up_menu", ShowMessageAtFooter: true, PassesPressOn: true));
    }

    /// <summary>
    /// A missing hero fails the pattern and so counts as paid; Execute then returns at once. Just
    /// NotEnoughCurrency makes the step wait.
    /// </summary>
    bool IsPaid() => Lolly is not { FuseAvailability.Type: HeroFuseAvailabilityType.NotEnoughCurrency };
}
