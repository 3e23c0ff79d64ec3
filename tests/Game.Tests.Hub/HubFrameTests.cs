/*
 * Checks what surrounds the pages of the hub: which tab may be entered, what the back key closes,
 * where toasts appear and when lessons start and finish. The tests send flows, commands and taps
 * into a running game and then read the tab model, the root navigator and the lessons' state.
 * Flows and transitions need frames to finish, so the game is run before most checks. Errors that
 * a test provokes must be cleared before Dispose, which accepts none.
 */
using Engine.Canvas;
using Engine.Hosting;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.MainTabs;
using Game.Domain.Navigation;
using Game.Domain.Teams;
using Game.Domain.Tutorials;
using Game.ECS.Events;
using Game.UI;
using Game.UI.Flows.Hub;
using Game.UI.Flows.Screens;
using Game.UI.Flows.Tutorial;
using Game.UI.Widgets.Alerts;
using Velmora;
using Velmora.DropSystem;
using Velmora.UI.Tutorials;

namespace Game.Tests.Hub;

/// <summary>Tabs, lessons, toasts and the back key: what all screens of the hub rely on.</summary>
public sealed class HubFrameTests : IDisposable
{
    const string Lesson = CoreConstants.Tutorials.SPECIAL_MISSION;

    readonly WholeGame game = new(preset: "hub");

    MainTabsModel Tabs => game.Get<MainTabsModel>();

    TutorialsModel Tutorials => game.Get<TutorialsModel>();

    static FlowContext Flows => App.Current.FlowContext;

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The second value is the tab expected in the end: a request for a locked one leaves the
    /// player on the map.
    /// </summary>
    [Theory]
    [InlineData("Heroes", "Heroes")]
    [InlineData("Missions", "Map")]
    [InlineData("SpecialOrders", "Map")]
    public void A_tab_is_shown_only_once_it_is_unlocked(string tab, string shown)
    {
        // The lesson of upgrades would otherwise start on the heroes' tab, which is where it waits
        // for the player.
        game.Execute(new CompleteTutorialCommand(CoreConstants.Tutorials.UPGRADES));
        game.World.InitiateFlow(new SwitchTabFlow(tab));
        game.Run(1);
        AssertShown(shown);

        // The same wish once more, now stored by a command and fulfilled on entering the hub, must
        // obey the same lock.
        game.Execute(new RequestHubTabCommand(tab));
        game.EnterHub();
        game.Run(1);
        AssertShown(shown);
    }

    [Fact]
    public void A_switch_from_above_closes_all_screens_first()
    {
        game.Execute(new CompleteTutorialCommand(CoreConstants.Tutorials.UPGRADES));
        game.World.InitiateFlow(new OpenSettingsMenuFlow());
        game.Run(0.5f);
        game.World.InitiateFlow(new PopAndSwitchTabFlow("Heroes"));
        game.Run(1);
        Assert.True(App.Current.IsRootNavigatorOnMainScreen());
        AssertShown("Heroes");
    }

    [Fact]
    public void The_back_key_runs_the_close_of_a_page_in_a_tab_and_only_then_asks_whether_to_quit()
    {
        game.World.InitiateFlow(new OpenMissionMenuFlow());
        game.Run(1);
        // The mission page counts as a tab of its own, so the first back key changes the tab and
        // only the second finds nothing left to close.
        Assert.Equal("Mission", Tabs.SelectedTab!.Key);
        game.Back();
        game.Run(1);
        AssertShown("Map");

        game.Back();
        game.RunUntil(() => game.Reads("ALERT_MESSAGE_QUIT_GAME"));
    }

    [Fact]
    public void The_back_key_closes_every_page_that_has_a_close_button()
    {
        game.Execute(new CompleteTutorialCommand(CoreConstants.Tutorials.GATHER_TEAM));
        var root = Flows.RootNavigator;
        // Kept as functions so that each page is pushed only when its turn comes. The tasks are
        // not awaited, because the frames that let a page open and close are run by this very
        // test.
        Func<Task>[] pages =
        [
            root.PushSettingsMenu, root.PushPauseMenu, root.PushMissionFailedScreenAndWait,
            () => root.PushCurrencyInfoPopupAndWait("Bucks"),
            () => root.PushTeamScreenMenu(CoreConstants.Teams.CAMPAIGN_TEAM, onStart: null),
            () => root.PushSummonWishListMenu(CoreConstants.Summons.SUMMON_SINGLE),
            () => root.PushTutorialPopup(Lesson, withTransition: true),
            () => root.PushTutorialPointer(Lesson, false, false),
            () => root.PushGameOverAndWait([], completed: true),
            () => root.Alert(AlertDialogWidget.YesNo("QUIT_GAME")),
        ];
        Assert.All(pages, push =>
        {
            push();
            game.RunFrames(2);
            // Two routes are the hub and the page. The count must be back at one afterwards, or
            // the next page would start from a wrong number.
            Assert.Equal(2, root.RouteCount);
            game.Back();
            game.Run(0.5f);
            Assert.Equal(1, root.RouteCount);
        });
    }

    [Fact]
    public void A_toast_is_seen_above_a_screen_that_covers_the_hub()
    {
        // The reward brings up a screen with "Continue", which covers the hub when the toast is
        // published.
        game.Execute(new AddDropCheatCommand(Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, "Bucks", 70)));
        game.RunUntil(() => game.Sees("Continue"));
        Flows.PublishEvent(new AlertNotificationEvent("Generic", CoreConstants.AlertNotifications.NO_TARGET));
        game.RunUntil(() => game.Reads(CoreConstants.AlertNotifications.NO_TARGET), seconds: 1);
    }

    [Fact]
    public void Equal_rewards_of_a_big_box_share_a_card()
    {
        // 601 drops make three cards: 300 times 70 bucks add up to 21,000, shown as 21.0K, the 300
        // rare heads become x300, and the epic head has the same key but another rarity and so
        // gets its own card.
        Drop[] drops =
        [
            .. Enumerable.Repeat(Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, "Bucks", 70), 300),
            .. Enumerable.Repeat(Drop.Int(CoreConstants.DropTypes.ITEM, "any_head", (int)ItemsRarity.Rare), 300),
            Drop.Int(CoreConstants.DropTypes.ITEM, "any_head", (int)ItemsRarity.Epic),
        ];
        game.Execute(new AddDropCheatCommand(Drop.LootBox(CoreConstants.DropTypes.LOOTBOX, "box", drops)));
        game.RunUntil(() => game.Sees("button"));
        game.Run(2);
        Assert.Equal(3, game.Shown().Count(static element => element.Name == "card"));
        Assert.Equal((true, true), (game.Sees("21.0K"), game.Sees("x300")));
    }

    [Fact]
    public void A_lesson_without_a_script_is_an_error_and_one_that_has_it_is_completed_when_the_player_has_tapped_its_pointer()
    {
        // The start of the first lesson is replaced by a new lesson followed by that same start,
        // so the old one survives intact. The condition FALSE keeps the new lesson from completing
        // by itself, which leaves only its script.
        const string New = "A_New_Lesson", First = "---\nkey: \"Tutorial_1_";
        game.ChangeContent("Configs/main/tutorials.txt", First, $"---\nkey: \"{New}\"\nplacement: \"Hub\"\ncomplete_condition: \"FALSE\"\n{First}");
        // Starts the game again with the changed lessons.
        game.Restart();
        game.Run(1);
        Assert.True(Tutorials.Get(New).IsActive);
        Assert.NotEmpty(game.Errors);
        // The missing script had to be reported. The error is removed so that only later ones fail
        // the test in Dispose.
        game.Errors.Clear();

        // Begins hidden, so that its being shown can only come from the pointer that is aimed at
        // it.
        var sign = game.Host.Canvas.Column.Add(new Element { Width = 300, Height = 100, IsShown = false });
        TutorialObjectGlobal.Register("summons", "one", sign);
        Teach(New, static _ => new ShowTutorialPointerFlow(Lesson, "summons", "one"));
        game.RunUntil(() => game.Reads("TUTORIAL_" + Lesson));
        // While the pointer is up the sign is visible and the lesson still open. The tap on the
        // spotlight turns both round.
        Assert.Equal((true, false), (sign.IsShown, Tutorials.Get(New).IsCompleted));

        game.Tap("spotlight");
        game.Run(0.5f);
        Assert.Equal((false, true), (sign.IsShown, Tutorials.Get(New).IsCompleted));
        // The registry is static and would hand this sign on to the tests that follow.
        TutorialObjectGlobal.Clear();
    }

    [Fact]
    public void The_lesson_of_levels_waits_for_the_tab_of_the_heroes()
    {
        game.Run(1);
        // On the map nothing may point anywhere, even after a second.
        Assert.Null(TutorialObjectGlobal.Shown);
        game.World.InitiateFlow(new SwitchTabFlow("Heroes"));
        game.RunUntil(() => game.Reads("TUTORIAL_" + CoreConstants.Tutorials.UPGRADES));
        // The lesson must not appear before the change of tabs is over, as its target would still
        // be moving.
        Assert.False(Tabs.AnyTabInTransition);
    }

    [Fact]
    public void A_lesson_for_the_end_of_a_mission_follows_its_result()
    {
        game.EnterMission("Mission_1_3");
        game.DefeatSquad();
        game.Tap("close");
        game.RunUntil(() => game.Sees("leave"));
        // The result page is still open here, and the lesson has to wait until the player leaves
        // it.
        Assert.False(game.Reads("TUTORIAL_" + CoreConstants.Tutorials.FIRST_DEFEAT));

        game.Tap("leave");
        game.RunUntil(() => game.Reads("TUTORIAL_" + CoreConstants.Tutorials.FIRST_DEFEAT));
        // The lesson is shown before the return, while the scene is still that of the battle.
        // "Continue" then leads to the hub and on to the next lesson at the heroes' tab.
        Assert.Equal(SceneType.Location, game.Scene);
        game.Tap("Continue");
        game.RunUntil(() => game.Reads("TUTORIAL_" + CoreConstants.Tutorials.UPGRADES));
        Assert.Equal("Heroes", Tabs.SelectedTab!.Key);
    }

    [Fact]
    public void Nobody_is_comforted_after_a_victory()
    {
        game.EnterMission("Mission_1_3");
        game.DefeatSquad();
        game.RunUntil(() => game.Sees("close"));
        // The game is killed before the player closes the result, so the defeat is known from the
        // save but its lesson has not been shown yet.
        game.RestartAfterKill();

        game.EnterMission("Mission_1_3");
        Assert.True(game.Location.DefeatedOnce);
        game.WinBattle();
        game.Tap("leave");
        game.RunUntil(() => game.Scene == SceneType.Hub);
        // The lesson would have been due by the earlier defeat alone, so staying open shows that
        // the victory held it back.
        Assert.False(game.Get<TutorialsModel>().Get(CoreConstants.Tutorials.FIRST_DEFEAT).IsCompleted);
    }

    [Fact]
    public void The_hub_completes_lessons_that_are_not_needed_and_fills_the_teams_that_have_fixed_heroes()
    {
        game.Run(1);
        Assert.True(Tutorials.ShootingTip.IsCompleted);
        // Compares the keys in order, so a fixed hero in the wrong place or an additional one
        // fails too.
        Assert.All(
            game.Get<TeamsModel>().Values.Where(team => team.AlwaysEquipHeroes.Count > 0),
            team => Assert.Equal(team.AlwaysEquipHeroes, team.Heroes.Select(hero => hero.Key)));
    }

    [Fact]
    public void A_flow_that_is_refused_leaves_a_line()
    {
        var lines = new List<LogEntry>();
        // The event is static, so the handler is taken off again below. Both uses of lines.Add
        // make equal delegates, which is why the removal finds it.
        Log.Written += lines.Add;
        // No frame passes between the two calls, so the second flow arrives while the first is
        // under way and is refused.
        game.World.InitiateFlow(new SwitchTabFlow("Map"));
        game.World.InitiateFlow(new OpenSettingsMenuFlow());
        Log.Written -= lines.Add;
        Assert.Contains(lines, line => line.Message.StartsWith("OpenSettingsMenuFlow was refused"));
    }

    /// <summary>
    /// Registers the script while the game is running and then requests an update flow, so a lesson
    /// that is already active can start without a restart.
    /// </summary>
    void Teach<TFlow>(string lesson, Func<string, TFlow> script) where TFlow : struct, IFlow
    {
        game.Get<TutorialScripts>().Register(lesson, script, TutorialScripts.CostsNothing);
        game.World.RequestAppUpdateFlow();
    }

    /// <summary>
    /// Knows two tabs: the map is recognized by its start button, and any other name is checked as
    /// the heroes' tab by its equipment text.
    /// </summary>
    void AssertShown(string tab)
    {
        Assert.Equal((tab, false), (Tabs.SelectedTab!.Key, Tabs.AnyTabInTransition));
        Assert.True(tab == "Map" ? game.Sees("start") : game.Reads("EQUIPMENT"));
    }
}
