using Engine.Canvas;
using Game.Domain;
using Game.Domain.AdOffers;
using Game.Domain.Campaigns;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.Locations;
using Game.Domain.MainTabs;
using Game.Domain.Navigation;
using Game.Domain.Tutorials;
using Velmora;
using Velmora.DropSystem;
using Velmora.GameProperties;

namespace Game.Tests.Hub;

/// <summary>What comes up by itself in the hub, and that no click is lost before, during and after it.</summary>
public sealed class HubNewsTests
{
    const string Bag = "inventory";
    const float AutoSaveSeconds = 10;
    const string BagScreen = "inventory_menu";

    static string Screen => App.Current.FlowContext.RootNavigator.TopmostRoute.Key;

    [Fact]
    public void The_gear_has_its_button_on_the_map_from_its_lesson_on()
    {
        using var game = new WholeGame(preset: "hub");
        game.RunUntil(() => game.Sees(Bag));
        Assert.False(game.Sees("equipment"));

        game.Execute(new SkipTutorialCommand());
        game.RunUntil(() => game.Sees("equipment") && App.ExecutingFlow == null);

        TapAtOnce(game, "equipment", "equipment_menu_screen");
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("Repair_Kit", "Gear")]
    [InlineData("Protein", "HeroAssaultJohn", "burst")]
    [InlineData("Bucks", "HeroAssaultJohn", "level_up")]
    public void Badges_lead_from_the_bar_to_whatever_can_be_made_stronger(string savings, params string[] way)
    {
        using var game = new WholeGame(preset: "middle");
        var buttons = new VisibleButtons(game);
        game.OpenBurst("HeroAssaultJohn");
        foreach (var slot in game.Get<EquippedSlotsModel>().Values)
            game.Execute(new FastEquipItemSetCommand(slot.Key));
        foreach (var currency in game.Get<CurrenciesModel>().Values)
            game.Have(currency.Key, 0);
        game.RunUntil(() => game.Sees("start"));
        game.Run(1);
        Assert.False(buttons.HasNews("Heroes"));

        game.Have(savings, 1000);
        foreach (var button in (string[])["Heroes", .. way])
        {
            game.Run(1);
            Assert.True(buttons.HasNews(button), button);
            game.Tap(button);
        }
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Nobody_sees_half_a_Buck_and_nobody_loses_one()
    {
        using var game = new WholeGame(preset: "middle");
        game.Have("Bucks", 521.6);
        Give(game, Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, "Bucks", 22.6));
        game.RunUntil(() => game.Sees("22"));
        game.Tap("Continue");
        game.Tap("Heroes");
        game.Tap("HeroAssaultJohn");
        game.RunUntil(() => game.Sees("544"));
        Assert.Equal(521.6 + 22.6, game.Balance("Bucks").ToDoubleUnsafe(), precision: 6);
        Assert.DoesNotContain(game.Shown().OfType<Text>(), static text => text.Content.ToString().Contains("544."));
    }

    [Theory]
    [InlineData(null, "Mission_1_1", "TUTORIAL_" + CoreConstants.Tutorials.OPEN_SUMMON)]
    [InlineData("hub", "Mission_1_3", "TAB_UNLOCKED_Locked")]
    public void The_news_of_a_victory_come_at_once_and_the_hero_walks_on_behind_them(string? preset, string mission, string news)
    {
        using var game = new WholeGame(preset: preset);
        game.EnterMission(mission);
        game.WinBattle();
        game.Tap("leave");
        game.RunUntil(() => game.Reads(news));
        var next = game.Get<CampaignsModel>().Current!.Current!;
        Assert.False(next.IsEncountered);
        game.RunUntil(() => next.IsEncountered, seconds: 7);
        Assert.True(game.Reads(news));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_new_tab_is_announced_until_its_sign_has_flown_into_the_bar()
    {
        using var game = new WholeGame(preset: "hub");
        game.Execute(new CompleteLocationCommand("Mission_1_3"));
        game.Execute(new RequestEnterHubCommand(CoreConstants.MainTabs.LOCKED));
        game.RunUntil(() => game.Reads("TAB_UNLOCKED_Locked"));
        Assert.Equal(CoreConstants.MainTabs.MAP, game.Get<MainTabsModel>().SelectedTab!.Key);
        game.Run(AutoSaveSeconds);
        game.Relaunch();

        game.Tap("Continue");
        TapAtOnce(game, Bag, BagScreen);
        var store = game.Get<MainTabsModel>().Get(CoreConstants.MainTabs.LOCKED);
        Assert.False(store.UnlockShown, "its sign is still on the way");
        game.RunUntil(() => store.UnlockShown, seconds: 1);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Whoever_clicks_a_new_tab_before_its_news_hears_them_at_once_and_only_once()
    {
        using var game = new WholeGame(preset: "hub");
        var store = game.Get<MainTabsModel>().Get(CoreConstants.MainTabs.LOCKED);
        game.EnterMission("Mission_1_3");
        game.Execute(new CompleteLocationCommand("Mission_1_3"));
        game.Execute(new RequestEnterHubCommand(null));
        // The hub still fades in.
        game.Tap("Store");
        game.RunUntil(() => game.Reads("TAB_UNLOCKED_Locked"), seconds: 0.5f);
        game.Tap("Continue");
        for (var click = 0; click < 3; click++)
            game.Tap("Store");
        Assert.False(store.UnlockShown, "its sign is still on the way");
        game.Run(2);
        Assert.Equal((true, false), (store.UnlockShown, game.Reads("TAB_UNLOCKED_Locked")));
        game.Tap("Store");
        game.RunUntil(() => store.IsSelected, seconds: 0.5f);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_click_counts_as_soon_as_its_button_can_be_seen()
    {
        using var game = new WholeGame(preset: "middle");
        game.Execute(new RequestEnterHubCommand(null));
        game.RunUntil(() => !game.Sees(Bag));
        TapAtOnce(game, Bag, BagScreen);
        game.Back();

        TapAtOnce(game, "Heroes", "hub_menu_base_container");
        // Nothing of the map shines through the page that fades in.
        game.RunUntil(() => game.Get<MainTabsModel>().SelectedTab!.Key == "Heroes");
        game.RunFrames(2);
        Assert.DoesNotContain(game.Shown(), static element => element.Name == Bag);
        TapAtOnce(game, "Change", "team_screen");
        game.Back();
        TapAtOnce(game, "Map", "hub_menu_base_container");
        TapAtOnce(game, Bag, BagScreen);
        game.Back();

        Give(game, Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, "Gems", 7));
        game.Tap("Continue");
        TapAtOnce(game, Bag, BagScreen);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_reward_can_be_asked_about_and_a_bad_one_costs_only_itself()
    {
        using var game = new WholeGame(preset: "middle");
        var gems = game.Balance("Gems");
        Give(game, Drop.Int("hat", "Bowler", 1));
        Give(game, Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, "Gems", 7));
        game.RunUntil(() => game.Sees("7"));
        game.Tap("7");
        game.RunUntil(() => game.Reads("CURRENCY_INFO_Gems"), seconds: 1);
        game.Back();
        game.Tap("Continue");
        TapAtOnce(game, Bag, BagScreen);
        Assert.Equal(gems + 7, game.Balance("Gems"));
        Assert.Equal(["No drop handler for 'hat' drop"], game.Errors);
    }

    [Fact]
    public void A_reward_flies_to_its_counter_which_counts_it_as_it_lands()
    {
        using var game = new WholeGame(preset: "middle");
        game.Have("Gems", 411);
        game.Tap("Store");
        game.RunUntil(() => game.Sees("411") && App.ExecutingFlow == null);
        Give(game, Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, "Gems", 7));
        game.Tap("Continue");
        game.RunUntil(() => game.Balance("Gems") == 418);
        game.RunUntil(() => game.Sees("411"), seconds: 0.1f);
        game.RunUntil(() => game.Sees("414"), seconds: 1);
        game.RunUntil(() => game.Sees("418"), seconds: 1);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_map_counts_no_money_beside_a_mission_and_a_reward_from_there_has_arrived_when_the_store_opens()
    {
        using var game = new WholeGame(preset: "middle");
        game.Have("Gems", 411);
        game.RunUntil(() => game.Sees("start"));
        game.Run(1);
        Assert.False(game.Sees("411"));
        Give(game, Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, "Gems", 7));
        game.Tap("Continue");
        TapAtOnce(game, "Store", "hub_menu_base_container");
        game.RunUntil(() => game.Reads("STORE_NO_REAL_MONEY"), seconds: 1);
        Assert.True(game.Sees("418"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_battle_that_ends_a_chapter_leads_to_the_next_one_which_is_introduced_once()
    {
        using var game = new WholeGame(preset: "middle");
        game.Execute(new SetIntGamePropertyCommand(GameProperties.Ints.JumpMissionNumber, game.Get<LocationsModel>().Get("Mission_1_15").LevelNumber));
        game.Execute(new JumpToMissionCheatCommand());
        game.EnterHub();
        game.EnterMission("Mission_1_15");
        game.Location.CurrentKillCount = game.Location.GlobalSpawnCount;
        game.Tap("leave");
        game.RunUntil(() => game.Reads("CHAPTER_NAME_Harbour"));
        Assert.True(game.Sees("Chapter 2"));
        Assert.Equal(SceneType.Location, game.Scene);
        game.Tap("Continue");
        TapAtOnce(game, Bag, BagScreen);
        Assert.Equal("Harbour", game.Get<CampaignsModel>().CurrentMapCampaign!.Key);

        game.Restart();
        TapAtOnce(game, Bag, BagScreen);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_last_mission_ends_the_story_once_and_bosses_and_towers_are_left()
    {
        using var game = new WholeGame(preset: "late");
        game.RunUntil(() => game.Sees("start"));
        Assert.False(game.Reads("ROAD_FREE"));
        game.Execute(new CompleteLocationCommand(game.LastMission.Key));
        game.Execute(new RequestEnterHubCommand(null));
        game.RunUntil(() => game.Reads("ENDING_STORY"));
        game.Tap("Continue");

        game.Restart();
        game.RunUntil(() => game.Reads("ROAD_FREE_STORY") && !game.Sees("start"));
        game.Tap("missions");
        game.RunUntil(() => game.Reads("MODE_INFO_TOWER"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_countdown_of_an_offer_leaves_the_hub_alone()
    {
        using var game = new WholeGame(preset: "middle");
        game.Execute(new ShowTimedAdOfferCommand(CoreConstants.AdOffers.RANDOM_CURRENCY));
        game.RunUntil(() => game.Sees("ad_offer"), seconds: 1);
        game.Run(3);
        var updates = game.Boot.UpdateCount;
        Assert.True(game.CalmsDown(frames: 120));
        game.Run(3);
        Assert.Equal(updates, game.Boot.UpdateCount);
        Assert.Empty(game.Errors);
    }

    static void Give(WholeGame game, Drop drop) => game.Execute(new QueueDropCommand(drop, DropSourceType.InGame, "test", "test"));

    // One click, in the first frame in which the player could hit it.
    static void TapAtOnce(WholeGame game, string button, string screen)
    {
        game.RunUntil(() => game.Sees(button));
        game.Tap(button);
        game.RunUntil(() => Screen == screen, seconds: 0.5f);
    }
}
