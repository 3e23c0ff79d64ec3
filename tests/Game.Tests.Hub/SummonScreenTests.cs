/*
 * Checks the tab where packs are bought with boosters and opened from a box. `FillPacksWith`
 * replaces the table of contents with a single row and restarts, so each pack brings a known drop
 * and results can be counted. `ShowTab` then sets the boosters and switches to the tab; this order
 * matters because it works on the game that the restart leaves behind. From there the tests tap
 * buttons and compare boosters, packs still waiting and goods received. `IsIdle`, meaning that no
 * flow executes, is the usual sign that an action is over.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Audio;
using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.MainTabs;
using Game.Domain.Navigation;
using Game.Domain.Summons;
using Game.ECS.Events;
using Game.UI.Flows.Hub;
using Velmora;
using Velmora.Numerics;
using static Game.Domain.CoreConstants;

namespace Game.Tests.Hub;

/// <summary>Packs are bought, opened and shown on the tab with the box.</summary>
public sealed class SummonScreenTests : IDisposable
{
    const string Table = "Configs/main/summon_items.txt";
    const string TheBox = "Click the box!";

    const string Gems = """{type: "currency", currency: "Gems", amount: 5}""";
    const string Otto = """{type: "hero", hero_key: "Hero_Otto"}""";

    readonly WholeGame game = new(preset: "middle");

    SummonsModel Summons => game.Get<SummonsModel>();

    /// <summary>
    /// The constant's class is written with its namespace because the property above has the same
    /// name and would be found first.
    /// </summary>
    SummonModel Summon => Summons.Get(Domain.CoreConstants.Summons.SUMMON_SINGLE);

    static bool IsIdle => App.ExecutingFlow == null;

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Packs_are_opened_at_a_tap_and_a_new_hero_is_introduced()
    {
        // This restarts the game, so the copies are set to zero after it. Of 17 equal packs the
        // first then unlocks the hero and the other 16 become copies.
        FillPacksWith(Otto);
        game.Have("Hero_Otto_Copy", 0);
        ShowTab(boosters: 17);
        var opened = Summons.SummonsDropCount;
        game.Tap("Call x10");
        game.Tap(TheBox);
        // After ten packs 7 boosters are left, so the button offers 7. It buys them and goes back
        // to the box, hence 7 waiting and 10 dropped at the next check.
        game.Tap("Open x7");
        WelcomeUntil(() => game.Sees(TheBox));
        Assert.Equal((7, opened + 10), (Summon.PurchasedCount, Summons.SummonsDropCount));

        game.Tap(TheBox);
        game.RunUntil(() => game.Sees("Collect"));
        // No boosters are left, so nothing more may be offered beside `Collect`.
        Assert.False(game.Sees("Open x1"));
        game.Tap("Collect");
        WelcomeUntil(() => IsIdle);
        Assert.Equal((0, 0, opened + 17), (game.Balance(Currencies.BOOSTERS), Summon.PurchasedCount, Summons.SummonsDropCount));
        Assert.True(game.Heroes.GetByKey("Hero_Otto") is { IsUnlocked: true, PreviewCompleted: true });
        Assert.Equal(16, game.Balance("Hero_Otto_Copy"));
        Assert.True(game.CalmsDown(60));
    }

    [Theory]
    [InlineData("""{type: "item", item: "any_legs", rarity: 4}""", "Padded trousers", "Epic")]
    [InlineData("""{type: "lootbox", drops: [{type: "item", item: "any_legs"}, {type: "currency", currency: "Gems", amount: 5}]}""", "Padded trousers", "Common", "Gems", "x5")]
    public void A_pack_can_hold_equipment_and_several_things(string drop, string name, params string[] alsoOnCards)
    {
        FillPacksWith(drop);
        ShowTab(boosters: 1);
        // The list of chances must name the content before a pack is bought; the cards must show
        // the same name afterwards.
        game.Tap("Chances");
        game.RunUntil(() => game.Sees(name));
        game.Back();
        game.Run(0.5f);

        game.Tap("Call x1");
        game.Tap(TheBox);
        game.RunUntil(() => game.Sees("Collect"));
        game.Run(1);
        Assert.All([name, .. alsoOnCards], text => Assert.True(game.Sees(text), text));
    }

    [Fact]
    public void The_back_key_opens_the_box_once_and_never_asks_to_quit()
    {
        FillPacksWith(Gems);
        ShowTab(boosters: 1);
        game.Tap("Call x1");
        game.RunUntil(() => game.Sees(TheBox));
        // The first press opens the box. The second comes before any frame has run and must
        // neither open another nor interfere with the cards.
        game.Back();
        game.Back();
        game.RunUntil(() => game.Sees("Collect"));
        Assert.Equal((0, 0), (game.Balance(Currencies.BOOSTERS), Summon.PurchasedCount));
    }

    [Fact]
    public void The_tabs_come_back_a_second_after_the_last_pack()
    {
        FillPacksWith(Gems);
        ShowTab(boosters: 1);
        game.Tap("Call x1");
        game.Tap(TheBox);
        game.Tap("Collect");
        game.RunUntil(() => !Summons.IsOpening);
        // A full second after the opening ends the tabs are still hidden, and 0.4 seconds later
        // they must be there. The return is thus pinned between 1 and about 1.4 seconds.
        game.Run(1);
        Assert.False(game.Sees("Map"));
        game.RunUntil(() => IsIdle && game.Sees("Map"), seconds: 0.4f);
    }

    [Fact]
    public void Other_news_wait_until_the_box_is_empty()
    {
        FillPacksWith(Otto);
        ShowTab(boosters: 1);
        game.Tap("Call x1");
        game.Tap(TheBox);
        game.Tap("Collect");
        game.RunUntil(() => game.Sees("claim"));
        // Marks the tab's unlocking as not yet shown, which makes a piece of news due while the
        // new hero is still being presented.
        Change(() => game.Get<MainTabsModel>().Get(MainTabs.LOCKED).Data.UnlockShown.Value = false);
        game.Run(2);
        // The hero's page must still be on top after two seconds; the news appears once `claim`
        // has closed it.
        Assert.Equal("hero_preview", App.Current.GetNavigator(AppNavigatorType.Root).TopmostRoute.Key);
        game.Tap("claim");
        game.RunUntil(() => game.Reads("Locked_TAB"));
    }

    [Theory]
    [InlineData(0, "Call x1")]
    [InlineData(0, "Call x10")]
    [InlineData(1, "Call x10")]
    public void Whoever_has_too_few_boosters_is_told_where_they_come_from(int boosters, string button)
    {
        ShowTab(boosters);
        game.Tap(button);
        game.RunUntil(() => game.Reads("CURRENCY_INFO_Boosters"));
        game.Run(0.5f);
        game.Back();
        game.RunUntil(() => IsIdle && game.Sees(button));
        Assert.Equal((boosters, 0), (game.Balance(Currencies.BOOSTERS), Summon.PurchasedCount));
    }

    [Fact]
    public void Packs_that_wait_are_opened_when_the_tab_is_shown_ten_at_a_time()
    {
        FillPacksWith(Gems);
        // Puts 25 packs in waiting without buying them, so that showing the tab with no boosters
        // has something to open.
        Change(() => Summon.Data.PurchasedCount.Value = 25);
        var gems = game.Balance("Gems");
        var appeared = 0;
        game.Get<EventChannel<SummonAppearEvent>>().SubscribeEach(Lifetime.Eternal, _ => appeared++);

        ShowTab(boosters: 0);
        // Packs still waiting after each box: 25 - 10 = 15, then 5, then 0. The cards that
        // appeared are the rest: 10, 20 and 25.
        int[] left = [15, 5, 0];
        foreach (var packs in left)
        {
            game.Tap(TheBox);
            game.RunUntil(() => game.Sees("Collect"));
            game.Run(0.5f);
            game.Click(new Vector2(4)); // beside the buttons: the other cards come at once
            game.RunFrames(2);
            Assert.Equal((packs, 25 - packs), (Summon.PurchasedCount, appeared));
            game.Tap("Collect");
        }
        game.RunUntil(() => IsIdle);
        Assert.Equal(gems + 25 * 5, game.Balance("Gems"));
    }

    // Its upper edge is nearest to the buttons that buy packs.
    [Theory]
    [InlineData(0.5f)]
    [InlineData(0.97f)]
    public void Whoever_goes_on_clicking_where_Collect_was_buys_nothing(float height)
    {
        FillPacksWith(Gems);
        // Collects the spots where `Collect` stood. A single entry at the end proves that the
        // button does not move with the number of boosters.
        var places = new HashSet<Vector2>();
        // After the purchase 0, 1, 2 and 11 boosters are left, so the screen is tried with nothing
        // to buy, with small purchases and with a further ten.
        int[] boosters = [1, 2, 12, 21];
        foreach (var amount in boosters)
        {
            ShowTab(amount);
            game.Tap(amount > 10 ? "Call x10" : "Call x1");
            game.Tap(TheBox);
            game.RunUntil(() => game.Sees("Collect"));
            game.Run(1);
            var canvas = game.Host.Canvas;
            var button = canvas.FindAt(canvas.FindTouchable("Collect")!.Value)!;
            // Takes a point inside the button, by its own size, through canvas units to screen
            // pixels. A height of 0.5 is the middle and 0.97 lies just below the upper edge.
            var place = canvas.ToScreen(Vector2.Transform(button.Frame.Size * new Vector2(0.5f, height), button.ToCanvas));
            places.Add(place);
            var left = game.Balance(Currencies.BOOSTERS);
            // Forty clicks a tenth of a second apart go on for about four seconds, past the
            // collecting and the return of the tabs, whose buttons could then lie under the
            // pointer.
            for (var click = 0; click < 40; click++)
            {
                game.Click(place);
                game.Run(0.1f);
            }
            game.RunUntil(() => IsIdle);
            Assert.Equal((left, 0), (game.Balance(Currencies.BOOSTERS), Summon.PurchasedCount));
        }
        Assert.Single(places);
    }

    [Fact]
    public void The_map_is_heard_also_when_the_hub_begins_with_a_box()
    {
        // A waiting pack makes the hub begin with the box. The effects must still be at full
        // volume then.
        Change(() => Summon.Data.PurchasedCount.Value = 1);
        game.Execute(new RequestEnterHubCommand(MainTabs.RADIO));
        game.RunUntil(() => game.Sees(TheBox));
        Assert.Equal(1, game.Host.Sounds.GetVolume(SoundGroup.Effects));
    }

    [Fact]
    public void Impatient_taps_everywhere_buy_nothing_twice_and_lock_nothing()
    {
        FillPacksWith(Gems);
        ShowTab(boosters: 32);
        var gems = game.Balance("Gems");
        // Before each frame every visible button is clicked twice, until the 32 boosters are spent
        // and nothing executes. A game that locks up runs into the 60 seconds.
        game.RunUntil(() => game.Balance(Currencies.BOOSTERS) == 0 && IsIdle, seconds: 60, beforeEachFrame: () =>
        {
            string[] buttons = ["Call x10", "Call x2", TheBox, "Open x2", "Open x10", "Collect"];
            foreach (var button in buttons)
                if (game.Host.FindOnScreen(button) is { } place)
                {
                    game.Click(place);
                    game.Click(place);
                    // Checked between clicks, so a double purchase is caught at once: more than
                    // ten packs must never wait here.
                    Assert.InRange(Summon.PurchasedCount, 0, 10);
                }
        });
        // The last tap may have opened the screen that says where boosters come from.
        game.RunUntil(() => game.Sees("Call x1"), beforeEachFrame: () =>
        {
            if (!App.Current.IsRootNavigatorOnMainScreen())
                game.Back();
        });
        // Each booster buys one pack of 5 gems, so 32 bring 160. A lost pack or a doubled one
        // would change the sum.
        Assert.Equal((gems + 32 * 5, 0), (game.Balance("Gems"), Summon.PurchasedCount));
    }

    void ShowTab(BigDouble boosters)
    {
        game.Have(Currencies.BOOSTERS, boosters);
        // A tab must be unlocked before it is switched to, and the unlocking may run a flow that
        // has to end first.
        game.Execute(new UnlockMainTabCommand(MainTabs.RADIO));
        game.RunUntil(() => IsIdle);
        game.World.InitiateFlow(new SwitchTabFlow(MainTabs.RADIO));
        game.Run(1);
    }

    // Every pack holds the same, so that it can be counted.
    void FillPacksWith(string drop)
    {
        // The whole text of the table is what gets replaced, so the one new row is the sole
        // candidate and its weight does not matter.
        game.ChangeContent(Table, File.ReadAllText(Path.Combine(AssetStore.FindContent(), Table)), $"""
            ---
            key: "Gems"
            is_rare: true
            weight: "1"
            displayed_percent: 100
            drop: {drop}
            """);
        game.Restart();
    }

    void Change(Action change)
    {
        // Model data is written inside a transaction, which closes with the scope when `change`
        // returns.
        using (game.Get<IUserDataService>().Root.BeginTransactionScope("Change"))
            change();
    }

    /// <summary>
    /// New heroes each show a page that must be closed with `claim`. It is clicked away before each
    /// frame until the condition holds, for at most 60 seconds.
    /// </summary>
    void WelcomeUntil(Func<bool> condition) => game.RunUntil(condition, seconds: 60, beforeEachFrame: () =>
    {
        if (game.Host.FindOnScreen("claim") is { } place)
            game.Click(place);
    });
}
