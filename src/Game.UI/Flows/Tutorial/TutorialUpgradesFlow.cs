/*
 * Registers the training lesson and plays it on one hero, chosen once at the start. It points at
 * that hero in the heroes tab, opens the gear menu, points at the level-up button, and on success
 * opens the level-up menu with a last message.
 */
using Engine.Tasks;
using Game.Domain.Heroes;
using Game.UI.Flows.Heroes;

namespace Game.UI.Flows.Tutorial;

/// <summary>Leads to the button that trains a hero.</summary>
public readonly record struct TutorialUpgradesFlow(string TutorialKey) : IFlow;

sealed class TutorialUpgradesFlowRunner : IFlowRunner<TutorialUpgradesFlow>
{
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly SquadSlotsModel squadSlots;

    public TutorialUpgradesFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.UPGRADES, static key => new TutorialUpgradesFlow(key), IsPaid);

    public async Task Execute(FlowContext context, TutorialUpgradesFlow flow)
    {
        // The hero in the first squad slot is taught, and John when that slot is empty. A guid
        // that finds no hero isn't replaced by John; the lesson ends instead.
        var hero = squadSlots.Values[0].HeroGuid is { } guid ? heroes.GetByGuid(guid) : heroes.GetByKey(CoreConstants.Heroes.John);
        if (hero == null)
            return;
        await context.InitiateFlow(new ShowTutorialPointerFlow(flow.TutorialKey, "heroes", hero.Key));
        await context.InitiateFlow(new OpenHeroGearMenuFlow(hero.Guid));
        await Wait.Seconds(0.1f);
        if (!await context.PointOn("heroes_menu", new(CoreConstants.TutorialMessages.UPGRADES_HERO, "heroes", "lvl_up_btn")))
            return;
        await context.InitiateFlow(new OpenHeroLevelUpMenuFlow(hero.Guid));
        await context.PointOn("level_up_menu", new(CoreConstants.TutorialMessages.UPGRADES_MENU, "heroes", "level_up_menu", ShowMessageAtFooter: true, PassesPressOn: true));
    }

    /// <summary>
    /// Looks at the first slot alone, the one Execute takes its hero from. Other slots may lack
    /// currency without holding the step back.
    /// </summary>
    bool IsPaid() => squadSlots.Values is not [{ LevelUpAvailability.Type: HeroLevelUpAvailabilityType.NotEnoughCurrency }, ..];
}
