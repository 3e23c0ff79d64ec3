/*
 * Plays the campaign from first mission to last by commands alone, without battles, and records
 * after which mission each unlock condition first holds. FindGates collects the conditions from
 * the config tables under readable names, and FollowLessons finishes whatever tutorials are due
 * between missions. The resulting map from gate name to level number is then checked: no gate may
 * be missing, related gates must share a mission, and texts on locked buttons must name the number
 * found.
 */
using Game.Domain;
using Game.Domain.Campaigns;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Tutorials;
using Velmora.ExpressionParser;
using Velmora.Localization;

namespace Game.Tests.Campaign;

/// <summary>Whatever the tables open, they open for a player who wins every mission, follows every lesson and raises a hero.</summary>
[Trait("Checks", "Content")]
public sealed class GateTests : IDisposable
{
    readonly WholeGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_tab_mode_and_lesson_of_the_hub_opens_and_a_lesson_opens_with_its_tab()
    {
        var gates = FindGates(game.Get<GameDef>());
        // The conditions are formulas over the names of the running game, so the same condition
        // can give a new answer after each mission.
        var names = new FormulaContext<int>(game.Boot.Lifetime, game.Get<AppSharedFormulaContext>());
        var openedAfter = new Dictionary<string, int>();
        game.EnterHub();
        foreach (var mission in game.Get<CampaignsModel>().Values.SelectMany(chapter => chapter.Locations))
        {
            game.Execute(new CompleteLocationCommand(mission.Key));
            // The next chapter is chosen before the gates are read, so whatever opens with it is
            // credited to the mission that finished the previous one.
            if (game.Get<CampaignsModel>().Current!.AllMissionsCompletedWithoutVictory)
                game.Execute(new SelectNextCampaignCommand());
            game.Execute(new UpgradeHeroTierCommand(game.Heroes.UnlockedValues[0].Guid));
            // Lessons are finished before the gates are read. Otherwise a gate that depends on a
            // lesson would seem to open one mission late.
            FollowLessons();
            // TryAdd keeps the first mission only: a condition that holds after levels 5, 6 and 7
            // stays recorded as 5.
            foreach (var (name, condition) in gates)
                if (condition.Calc(names))
                    openedAfter.TryAdd(name, mission.LevelNumber);
        }

        Faults.AssertNone(game.Errors.Distinct());
        // Gates that never held have no entry, and the lookups below would throw for them. The
        // name is cut at the slash because a gift is called 'offer/currency', while the config
        // knows only the offer's key.
        Faults.AssertNone(gates.Keys.Except(openedAfter.Keys).Select(static gate => $"{Faults.PlaceOf("Configs", $"key: \"{gate.Split('/')[0]}\"")}: '{gate}' never opens"));
        Assert.Equal(openedAfter["Radio"], openedAfter[CoreConstants.Tutorials.OPEN_SUMMON]);
        Assert.All(["Missions", "Bosses", "SpecialOrders"], tab => Assert.Equal(openedAfter[tab], openedAfter[CoreConstants.Tutorials.SPECIAL_MISSION]));
        Assert.Equal(openedAfter["EndlessTower"], openedAfter[CoreConstants.Tutorials.BASE_DEFENCE]);
        // One new thing at a time. The team is gathered later, on its own screen.
        var news = game.Get<GameDef>().MainTabs.Items.Where(static tab => tab.showUnlock).Select(static tab => tab.key)
            .Concat(game.Get<TutorialsModel>().Values.Where(static step => step.Placement == TutorialPlacement.Hub).Select(static step => step.Key));
        // Fails as soon as two novelties share a mission, for instance a tab and a lesson that
        // both open after level 7.
        Assert.Distinct(news.Except([CoreConstants.Tutorials.GATHER_TEAM]).Select(name => openedAfter[name]));
        // A locked button names the mission that opens it.
        Assert.All([CoreConstants.MainTabs.RADIO, CoreConstants.MainTabs.LOCKED, CoreConstants.MainTabs.MISSIONS], tab =>
            Assert.EndsWith($" {openedAfter[tab]}", LocalizationService.Localize(CoreConstants.AlertNotifications.AlertTabUnlock(tab))));
        // The space before the number matters: without it a text that ends in 12 would pass for an
        // expected 2.
        Assert.All([CoreConstants.Tutorials.UPGRADES, CoreConstants.Tutorials.FUSE, CoreConstants.Tutorials.EQUIPMENT, CoreConstants.Tutorials.SPECIAL_MISSION, CoreConstants.Tutorials.BASE_DEFENCE], lesson =>
            Assert.EndsWith($" {openedAfter[lesson]}", LocalizationService.Localize(CoreConstants.AlertNotifications.AlertTutorialUnlock(lesson))));
        Assert.All([("MODE_LOCKED_SPECIAL_ORDERS", CoreConstants.Tutorials.SPECIAL_MISSION), ("MODE_LOCKED_TOWER", CoreConstants.Tutorials.BASE_DEFENCE)], mode =>
            Assert.EndsWith($" {openedAfter[mode.Item2]}", LocalizationService.Localize(mode.Item1)));
        Assert.Empty(game.Errors);
    }

    // Nothing would ever announce it, and it stays shut until then.
    [Fact]
    public void A_tab_without_a_button_has_no_unlock_to_show() =>
        Assert.DoesNotContain(game.Get<GameDef>().MainTabs.Items, tab => tab is { type: TabType.Secondary, showUnlock: true });

    /// <summary>
    /// Entries without a condition are left out, and so are those whose expression is the literal
    /// FALSE, since they are not meant to open. Names must be unique across all these tables, or
    /// ToDictionary throws.
    /// </summary>
    static Dictionary<string, FormulaPredicate> FindGates(GameDef tables)
    {
        (string Name, FormulaPredicate? Condition)[] gates =
        [
            .. tables.MainTabs.Items.Select(tab => (tab.key, tab.unlockCondition)),
            .. tables.EndlessTowers.Items.Select(tower => (tower.key, tower.unlockCondition)),
            .. tables.SpecialOrders.Items.Select(order => (order.key, order.unlockCondition)),
            .. tables.SmartOffers.Items.Select(offer => (offer.key, offer.unlockCondition)),
            .. tables.SmartOffers.Items.SelectMany(offer => offer.currencyOffers.Select(gift => ($"{offer.key}/{gift.currency}", gift.conditionExpression))),
            .. tables.Tutorials.Items.Where(step => step.placement == TutorialPlacement.Hub).Select(step => (step.key, step.conditionExpression)),
        ];
        return gates.Where(gate => gate.Condition is { Expression: not "FALSE" }).ToDictionary(gate => gate.Name, gate => gate.Condition!);
    }

    /// <summary>
    /// Goes through the lessons once, in the order of the model. One that becomes available only
    /// through a later one in that order waits for the next mission.
    /// </summary>
    void FollowLessons()
    {
        foreach (var step in game.Get<TutorialsModel>().Values)
            if (step.CanBeCompleted || step is { IsActive: true, Placement: TutorialPlacement.Hub })
                game.Execute(new CompleteTutorialCommand(step.Key));
    }
}
