/*
 * Starts boss fights and tower floors from their pages in the hub, and checks prices, tickets and
 * the way back. Open reaches a page through the Missions tab, Go clicks the entry of a mode, and
 * ComeBack passes the result screens with GoOn until the hub page is there again. Offer decides
 * which bosses are available, by writing to the player's data. Many waits also ask that no flow is
 * executing, because a tap during a transition could be lost.
 */
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.EndlessTowers;
using Game.Domain.MainTabs;
using Game.Domain.Navigation;
using Game.Domain.SpecialOrders;
using Velmora;
using static Game.Domain.CoreConstants;

namespace Game.Tests.Campaign;

/// <summary>The battles off the campaign's road, begun in the hub with the mouse.</summary>
public sealed class ModeTests : IDisposable
{
    const float PosterSeconds = 5.5f;
    const string Ticket = Currencies.BOSS_TICKET;

    readonly WholeGame game = new(preset: "middle");

    string SelectedTab => game.Get<MainTabsModel>().SelectedTab!.Key;

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("MODE_SPECIAL_ORDERS", SceneType.SpecialOrders, SecondaryTabs.SPECIAL_ORDERS)]
    [InlineData("MODE_TOWER", SceneType.Tower, SecondaryTabs.ENDLESS_TOWER)]
    public void A_fight_leads_back_to_the_page_that_it_was_begun_from(string mode, SceneType kind, string tab)
    {
        Open(mode, tab);
        var floor = game.Get<GameData>().EndlessTowers.Level.Value;
        // All three ends run in one game, so each battle also starts from the page to which the
        // previous one has led back.
        foreach (var end in (Action[])[game.LeaveBattle, game.LoseBattle, game.WinBattle])
        {
            // Read anew in each round, so each end is measured against its own beginning.
            var tickets = game.Balance(Ticket);
            // However often the player clicks, only one battle begins.
            game.Tap("start");
            if (game.Sees("start"))
                game.Tap("start");
            game.RunUntil(() => game.Scene == kind && game.Sees("pause"));
            Assert.Equal(5, game.Heroes.CurrentSessionPlayerTeam.Length);
            game.Run(1);
            end();
            ComeBack();
            Assert.Equal(tab, SelectedTab);
            // Only boss fights cost a ticket, and only when fought to an end. Starting with 3,
            // leaving keeps 3, losing leaves 2 and winning leaves 1; the tower takes none.
            Assert.Equal(kind == SceneType.SpecialOrders && end != game.LeaveBattle ? tickets - 1 : tickets, game.Balance(Ticket));
        }
        // Of the three ends only the victory raises the floor, and only in the tower.
        Assert.Equal(kind == SceneType.Tower ? floor + 1 : floor, game.Get<GameData>().EndlessTowers.Level.Value);

        // Both ways back lead to the list, and only there does the key ask whether to quit.
        game.Back();
        game.RunUntil(() => SelectedTab == MainTabs.MISSIONS && App.ExecutingFlow == null);
        game.Back();
        game.RunUntil(() => game.Reads("ALERT_MESSAGE_QUIT_GAME"));
    }

    [Theory]
    [InlineData("MODE_SPECIAL_ORDERS", SecondaryTabs.SPECIAL_ORDERS, "heroes_menu")]
    [InlineData("MODE_TOWER", SecondaryTabs.ENDLESS_TOWER, "heroes_menu")]
    [InlineData(null, MainTabs.MAP, "team_screen")]
    public void A_click_on_a_hero_shows_them_and_on_the_card_of_a_mission_its_team(string? mode, string tab, string screen)
    {
        // Without a mode the test stays on the map, where the hub begins.
        if (mode != null)
            Open(mode, tab);
        game.RunUntil(() => game.Sees("start"));
        game.Click(game.Shown().First(static element => element.Name == Domain.CoreConstants.Heroes.John));
        game.Run(1);
        Assert.Equal(screen, App.Current.FlowContext.RootNavigator.TopmostRoute.Key);
    }

    [Fact]
    public void Without_a_ticket_an_advertisement_is_the_only_way_to_a_boss()
    {
        Open("MODE_SPECIAL_ORDERS", SecondaryTabs.SPECIAL_ORDERS);
        game.Tap("Change");
        game.RunUntil(() => game.Sees("Battle"));
        // The ticket vanishes while the team screen is already open, past the check on the boss's
        // page.
        game.Have(Ticket, 0);
        game.Run(0.5f);
        // The button may have gone by now. If it is still there, tapping it must not start a
        // battle either.
        if (game.Sees("Battle"))
            game.Tap("Battle");
        game.Run(1);
        Assert.Equal(SceneType.Hub, game.Scene);
        game.Back();
        game.Run(1);
        Assert.False(game.Sees("start"));

        game.Tap("watch_ad_and_collect");
        game.Run(PosterSeconds);
        game.RunUntil(() => game.Sees("start") && App.ExecutingFlow == null, seconds: 90, beforeEachFrame: GoOn);
        Assert.Equal(1, game.Balance(Ticket));
    }

    [Fact]
    public void A_new_day_may_take_bosses_away_while_the_player_looks_at_them()
    {
        // With all bosses on offer there is one to go back to, so the player looks at another than
        // the first shown.
        Offer(static _ => true);
        Open("MODE_SPECIAL_ORDERS", SecondaryTabs.SPECIAL_ORDERS);
        game.Tap("select_previous_boss");
        game.Run(1);

        Offer(static order => order.Key == "Helicopter");
        game.Run(1);
        // One boss is left: he can be fought, but there is nobody to turn to.
        Assert.Equal((true, false), (game.Sees("start"), game.Sees("select_next_boss")));

        Offer(static _ => false);
        game.RunUntil(() => game.Reads("ORDERS_NONE"));
        Assert.False(game.Sees("start") || game.Sees("Change"));
        game.Tap("return");
        game.RunUntil(() => SelectedTab == MainTabs.MISSIONS);
    }

    [Fact]
    public void Nobody_sets_out_against_a_boss_who_came_while_the_team_was_chosen()
    {
        Offer(static order => order.Key == "Helicopter");
        Open("MODE_SPECIAL_ORDERS", SecondaryTabs.SPECIAL_ORDERS);
        game.Tap("Change");
        game.RunUntil(() => game.Sees("Battle"));
        // Turns the offer around: the chosen boss leaves and all others come, while the team
        // screen is open.
        Offer(static order => order.Key != "Helicopter");
        game.Run(0.5f);

        game.Tap("Battle");
        game.Run(2);

        // The last value is true only if the team screen is still open in front of the page.
        // Expected is the page itself, from which the next tap starts a fight against a boss now
        // on offer.
        Assert.Equal((SceneType.Hub, SecondaryTabs.SPECIAL_ORDERS, false), (game.Scene, SelectedTab, game.Sees("Battle") && !game.Sees("start")));
        game.Tap("start");
        game.RunUntil(() => game.Scene != SceneType.Hub);
    }

    [Fact]
    public void A_player_can_look_up_who_else_comes_and_whom_they_have_to_beat_first()
    {
        Offer(static order => order.Key == "Mirage");
        Open("MODE_SPECIAL_ORDERS", SecondaryTabs.SPECIAL_ORDERS);

        game.Tap("open_bosses");
        game.RunUntil(() => game.Reads("BOSS_VISIT_Today") && game.Reads("BOSS_VISIT_Later") && game.Reads("BOSS_VISIT_Locked"));
        // Unlocking changes the open list at once, without leaving it.
        game.Execute(new UnlockAllSpecialOrdersCheatCommand());
        game.RunUntil(() => !game.Reads("BOSS_VISIT_Locked"));

        game.Tap("return");
        game.RunUntil(() => SelectedTab == SecondaryTabs.SPECIAL_ORDERS && game.Sees("start"));
    }

    /// <summary>
    /// The texts follow from price and purse: 50 gems asked and 20 held gives 30 more. In the last
    /// case two tickets are asked and one is held, so an advertisement is offered; in the second,
    /// three tickets do not help against missing gems.
    /// </summary>
    [Theory]
    [InlineData("Gems: \"50\"", 0, 50, "50 [i:Gems]", null)]
    [InlineData("Gems: \"50\"", 3, 20, "50 [i:Gems]", "You need 30 more [i:Gems]")]
    [InlineData("Gems: \"50\", Boss_Ticket: \"1\"", 0, 20, "50 [i:Gems] 1 [i:Boss_Ticket]", "You need 30 more [i:Gems]")]
    [InlineData("Gems: \"50\", Boss_Ticket: \"2\"", 1, 50, "Get a ticket", "Advertisement")]
    public void An_order_names_its_price_and_an_advertisement_stands_in_for_tickets_only(string price, int tickets, int gems, string label, string? answer)
    {
        // Doubled braces stand for literal ones in an interpolated string, so the price is written
        // back inside its own pair.
        game.ChangeContent("Configs/main/special_orders.txt", "fight_price: {Boss_Ticket: \"1\"}", $"fight_price: {{{price}}}");
        game.Restart();
        game.Have(Ticket, tickets);
        game.Have(Currencies.GEMS, gems);
        Open("MODE_SPECIAL_ORDERS", SecondaryTabs.SPECIAL_ORDERS);
        game.Tap(label);
        // No answer means that the price can be paid and the fight begins.
        game.RunUntil(() => answer == null ? game.Scene == SceneType.SpecialOrders : game.Sees(answer));
    }

    [Fact]
    public void A_tower_is_there_whenever_its_page_opens_and_can_be_left_without_one()
    {
        Open("MODE_TOWER", SecondaryTabs.ENDLESS_TOWER);
        game.Execute(new UnSelectEndlessTowersCommand());
        game.RunUntil(() => game.Reads("TOWER_NONE"));
        Assert.False(game.Sees("start"));
        game.EnterHub();

        // This time the tower is deselected before the page opens, and opening it must select one
        // again.
        game.Execute(new UnSelectEndlessTowersCommand());
        game.Execute(new RequestEnterHubCommand(SecondaryTabs.ENDLESS_TOWER));
        game.RunUntil(() => game.Sees("return") && game.Sees("start"));
        Assert.NotNull(game.Get<EndlessTowersModel>().Current);
    }

    [Fact]
    public void The_first_floor_of_every_tower_is_easy_for_a_squad_that_may_enter_them()
    {
        game.Hurry(30); // two minutes are long
        foreach (var tower in game.Get<EndlessTowersModel>().Values.Where(static tower => tower.IsUnlocked))
        {
            game.EnterMission(tower.LocationKey);
            new Bot(game).FightUntil(() => game.Location.IsTimerEnded || game.Heroes.IsSessionTeamDead);
            // The average includes the fallen: four unharmed heroes and one dead give 0.8, which
            // passes.
            Assert.True(game.Heroes.CurrentSessionPlayerTeam.Average(static hero => hero.HealthRatio.ToDoubleUnsafe()) > 0.5, tower.Key);
            ComeBack();
        }
    }

    [Theory]
    [InlineData(null)]
    [InlineData("MODE_SPECIAL_ORDERS")]
    [InlineData("MODE_TOWER")]
    public void A_page_that_is_left_alone_costs_nothing(string? mode)
    {
        game.Tap("Missions");
        if (mode != null)
            Go(mode);
        // Lets the page finish appearing, so that only its resting state is measured.
        game.Run(3);
        var updates = game.Boot.UpdateCount;
        Assert.True(game.CalmsDown(frames: 70));
        // No update may have run while the page rested, so the counter must not have moved.
        Assert.Equal(updates, game.Boot.UpdateCount);
    }

    void Open(string mode, string tab)
    {
        game.Tap("Missions");
        Go(mode);
        // The tab may be selected before the transition ends, so both are awaited.
        game.RunUntil(() => SelectedTab == tab && App.ExecutingFlow == null);
    }

    void Go(string mode)
    {
        // The click goes to a position, so the entry has to be on screen and at rest first.
        game.RunUntil(() => game.Reads(mode) && App.ExecutingFlow == null);
        game.Click(HubScreens.FindDoorTo(game, mode));
    }

    void ComeBack() =>
        game.RunUntil(() => game.Scene == SceneType.Hub && game.Sees("return") && App.ExecutingFlow == null, seconds: 60, beforeEachFrame: GoOn);

    // Through the result, and whatever is paid.
    void GoOn()
    {
        // Acts on each fortieth frame only, which leaves a screen time to react before the next
        // tap.
        if (game.Host.Clock.FrameCount % 40 == 0)
            game.TapIfSeen("close", "leave", "Continue");
    }

    /// <summary>
    /// Sets each order, those not offered too, so a call replaces the previous offer entirely. The
    /// transaction puts all the changes into one step.
    /// </summary>
    void Offer(Func<SpecialOrderModel, bool> isOffered)
    {
        using (game.Get<IUserDataService>().Root.BeginTransactionScope("New day"))
            foreach (var order in game.Get<SpecialOrdersModel>().Values)
                order.Data.AvailableForSelection.Value = isOffered(order);
    }
}
