/*
 * Follows the hub's lessons by tapping what the spotlight shows, and checks what the player owns
 * afterwards. Skip and WinMissions bring the game by commands to the point where a lesson is due;
 * Follow then waits for its text, taps through it and waits for its completion. CloseAll returns
 * to the main screen, from where the next step can start. Lessons that are not under test have to
 * be skipped first, or they may come up in between.
 */
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.MainTabs;
using Game.Domain.Summons;
using Game.Domain.Teams;
using Game.Domain.Tutorials;
using Velmora;
using Velmora.DropSystem;

namespace Game.Tests.Campaign;

/// <summary>The lessons about heroes, followed with the mouse. Whatever one teaches, the missions have paid for.</summary>
public sealed class LessonTests : IDisposable
{
    const string Seventeen = "Hero_Girl_17";
    const float SmallestButton = 90;

    readonly WholeGame game = new(preset: "hub");

    public void Dispose()
    {
        // The game is closed before its errors are read, so that errors from closing count as
        // well.
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_beaten_newcomer_gathers_a_team_trains_it_and_takes_the_street_back()
    {
        game.Tap("start");
        Follow(CoreConstants.Tutorials.GATHER_TEAM, taps: 1);
        // Has to be checked before the best squad is chosen, while the team still holds a single
        // hero.
        Assert.Equal([Seventeen], game.Get<TeamsModel>().Get(CoreConstants.Teams.TUTORIAL_TEAM_4).Heroes.Select(static hero => hero.Key));
        game.Tap("Best squad");
        game.Tap("Battle");
        ArriveInBattle();
        game.DefeatSquad();
        game.Tap("close");
        game.Tap("leave");
        game.Tap("Continue");

        Follow(CoreConstants.Tutorials.UPGRADES, taps: 3);
        // Levels are bought for a place in the squad, so the slot is asked here and not a hero.
        Assert.Equal(2, game.Get<SquadSlotsModel>().Values[0].Lvl);
        // A better skill is announced in between.
        game.RunUntil(
            () => game.Get<SquadSlotsModel>().Values[0].LevelUpAvailability.Type != HeroLevelUpAvailabilityType.Available && game.Sees("close"),
            beforeEachFrame: () => game.TapIfSeen("Continue", "buy"));
        CloseAll();
        // Copied into an array, because the same levels are compared again after the restart.
        var levels = game.Heroes.UnlockedValues.Select(static hero => hero.Lvl).ToArray();
        Assert.True(levels.Max() > 2);

        game.Tap("Map");
        game.Run(1);
        game.Tap("start");
        ArriveInBattle();
        Assert.True(new Bot(game).Fight());
        game.Tap("leave");
        // The store is new.
        game.RunUntil(() => game.Scene == SceneType.Hub && game.Sees("start"), beforeEachFrame: () => game.TapIfSeen("Continue"));

        game.Restart();
        Assert.Equal(levels, game.Heroes.UnlockedValues.Select(static hero => hero.Lvl));
        // The first mission still open is the fourth, so the restart has kept the victory as well
        // as the levels.
        Assert.Equal(4, game.Get<LocationsModel>().Values.First(static mission => !mission.IsCompletedOnce).LevelNumber);
        Assert.True(game.Get<TutorialsModel>().Upgrades.IsCompleted);
    }

    [Fact]
    public void The_lesson_of_teams_waits_for_the_team_that_it_is_about()
    {
        Skip(CoreConstants.Tutorials.UPGRADES);
        // With somebody in reserve the squad can be changed too.
        foreach (var friend in (string[])["Hero_Veil", "Hero_Noor"])
        {
            game.Execute(new UnlockHeroCommand(friend));
            game.Execute(new CompleteHeroPreviewCommand(game.Heroes.GetByKey(friend)!.Guid));
        }
        game.Tap("Heroes");
        game.Tap("Change");
        game.RunUntil(() => game.Sees("Best squad"));
        // Gives the lesson three seconds to appear. Checked at once, its absence would prove
        // nothing.
        game.Run(3);
        Assert.False(game.Reads("TUTORIAL_" + CoreConstants.Tutorials.GATHER_TEAM));
        CloseAll();

        game.Tap("Map");
        game.Run(1);
        game.Tap("start");
        Follow(CoreConstants.Tutorials.GATHER_TEAM, taps: 1);
    }

    [Fact]
    public void Tiers_equipment_and_the_burst_are_taught_when_their_first_step_is_paid()
    {
        Skip(CoreConstants.Tutorials.UPGRADES, CoreConstants.Tutorials.PURCHASE_SUMMON, CoreConstants.Tutorials.OPEN_QUESTS, CoreConstants.Tutorials.SPECIAL_QUESTS,
            CoreConstants.Tutorials.SPECIAL_MISSION, CoreConstants.Tutorials.BASE_DEFENCE);
        var lolly = game.Heroes.GetByKey("Hero_Lolly_Quin")!;
        WinMissions(6);
        Follow(CoreConstants.Tutorials.FUSE, taps: 3);
        // The lesson pays for exactly one fusion, hence one tier above the initial one.
        Assert.Equal(lolly.InitialTier + 1, lolly.Tier);
        CloseAll();

        WinMissions(7);
        Follow(CoreConstants.Tutorials.EQUIPMENT, taps: 2);
        Assert.Equal(3, game.Get<EquippedSlotsModel>().Values.Count(static slot => !slot.IsEmpty));
        CloseAll();

        var john = game.Heroes.GetByKey("HeroAssaultJohn")!;
        WinMissions(19);
        // Spends all that the missions have paid for him. The loop ends because each step uses up
        // means until the availability changes.
        while (john.FuseAvailability.Type == HeroFuseAvailabilityType.Available)
            game.Execute(new HeroTierUpCommand(john.Guid));
        Follow(CoreConstants.Tutorials.BURST, taps: 2);
        game.RunUntil(() => game.Reads("POPUP_BURST_MENU"));
        CloseAll();
    }

    [Theory]
    [InlineData(6, CoreConstants.Tutorials.FUSE)]
    [InlineData(7, CoreConstants.Tutorials.EQUIPMENT)]
    public void Whoever_closes_what_a_lesson_opens_is_pointed_at_nothing(int mission, string lesson)
    {
        Skip(CoreConstants.Tutorials.UPGRADES, CoreConstants.Tutorials.PURCHASE_SUMMON, CoreConstants.Tutorials.OPEN_QUESTS);
        // Reaching mission 7 passes mission 6, whose own lesson would otherwise come before the
        // one about equipment.
        if (lesson != CoreConstants.Tutorials.FUSE)
            Skip(CoreConstants.Tutorials.FUSE);
        WinMissions(mission);
        game.RunUntil(() => game.Reads("TUTORIAL_" + lesson), beforeEachFrame: () => game.TapIfSeen("Continue"));
        // Presses back again and again, so that whatever the lesson opens is closed at whichever
        // moment it would point at it. The lesson must still end, and the main screen must be
        // reached.
        for (var frame = 0; frame < 120; frame++)
            game.Back();
        game.RunUntil(() => game.Get<TutorialsModel>().Get(lesson).IsCompleted && App.Current.IsRootNavigatorOnMainScreen());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_fifth_mission_pays_ten_calls_that_a_fifth_hero_answers(bool isInterrupted)
    {
        Skip(CoreConstants.Tutorials.UPGRADES, CoreConstants.Tutorials.OPEN_QUESTS);
        WinMissions(5);
        // Tap and not Follow, because completion is checked only after the box is open, by which
        // time the summon may have been interrupted.
        Tap(CoreConstants.Tutorials.PURCHASE_SUMMON, taps: 2);
        if (isInterrupted)
            game.InterruptSummon();
        game.OpenSummonBox();
        Assert.True(game.Get<TutorialsModel>().Get(CoreConstants.Tutorials.PURCHASE_SUMMON).IsCompleted);
        // Both cases must arrive at the same numbers: an interruption may neither repeat nor lose
        // a call, and the boosters are spent to the last.
        Assert.Equal((11, 0), (game.Get<SummonsModel>().SummonsDropCount, game.Balance("Boosters")));
        Assert.True(game.Heroes.GetByKey("Hero_Veil")!.IsUnlocked);
    }

    [Fact]
    public void Quests_open_when_the_first_gear_has_been_upgraded_and_special_ones_after_the_ninth_mission()
    {
        Skip(CoreConstants.Tutorials.UPGRADES, CoreConstants.Tutorials.PURCHASE_SUMMON, CoreConstants.Tutorials.FUSE);
        // While quests are locked, a tap on their button gives only a notice.
        game.Tap("quests");
        game.RunUntil(() => game.Reads("TUTORIAL_UNLOCK_NOTIFY_" + CoreConstants.Tutorials.OPEN_QUESTS));
        WinMissions(7);
        Follow(CoreConstants.Tutorials.EQUIPMENT, taps: 2);
        CloseAll();
        game.Run(3);
        Assert.False(game.Reads("TUTORIAL_" + CoreConstants.Tutorials.OPEN_QUESTS));

        // The mission has paid for as many upgrades as the first quest asks for.
        var gear = game.Get<EquippedSlotsModel>().Values.First(static slot => !slot.IsEmpty);
        // Three upgrades lead from level 1 to level 4, which is checked next.
        for (var upgrade = 0; upgrade < 3; upgrade++)
            game.Execute(new UpgradeItemSlotCommand(gear.Key));
        Assert.Equal(4, gear.Level);
        Follow(CoreConstants.Tutorials.OPEN_QUESTS, taps: 1);

        game.Tap("quests");
        // The second round shows that the notice comes again after the first one has had three
        // seconds to pass.
        for (var click = 0; click < 2; click++)
        {
            game.Tap("special");
            game.RunUntil(() => game.Reads("TUTORIAL_UNLOCK_NOTIFY_" + CoreConstants.Tutorials.SPECIAL_QUESTS));
            game.Run(3);
        }
        // An ordinary quest is still in view, so the tap on the locked page has not led there.
        Assert.True(game.Sees("Win 3 story missions with your squad"));
        CloseAll();

        WinMissions(9);
        Follow(CoreConstants.Tutorials.SPECIAL_QUESTS, taps: 1);
        game.RunUntil(() => game.Sees("Win 20 story missions with your squad"));
        CloseAll();
    }

    [Fact]
    public void The_tenth_mission_leads_to_the_bosses_and_the_twelfth_to_the_tower()
    {
        Skip(CoreConstants.Tutorials.UPGRADES, CoreConstants.Tutorials.PURCHASE_SUMMON, CoreConstants.Tutorials.OPEN_QUESTS, CoreConstants.Tutorials.FUSE,
            CoreConstants.Tutorials.EQUIPMENT, CoreConstants.Tutorials.SPECIAL_QUESTS);
        // The order counts: the second round only has to win missions 11 and 12, since the first
        // has already won those up to 10.
        foreach (var (mission, lesson, tab) in new[]
        {
            (10, CoreConstants.Tutorials.SPECIAL_MISSION, CoreConstants.SecondaryTabs.SPECIAL_ORDERS),
            (12, CoreConstants.Tutorials.BASE_DEFENCE, CoreConstants.SecondaryTabs.ENDLESS_TOWER),
        })
        {
            WinMissions(mission);
            Follow(lesson, taps: 1);
            game.RunUntil(() => game.Sees("start") && App.ExecutingFlow == null);
            Assert.Equal(tab, game.Get<MainTabsModel>().SelectedTab!.Key);
            // Leaving the page and waiting a second shows that the finished lesson does not start
            // over.
            game.Tap("return");
            game.Run(1);
            Assert.False(game.Reads("TUTORIAL_" + lesson));
        }
        // The lessons only lead to the pages. No battle has begun, so no ticket is gone.
        Assert.Equal(3, game.Balance("Boss_Ticket"));
    }

    [Fact]
    public void A_lesson_waits_for_whoever_sets_out_while_the_sign_of_a_new_tab_flies()
    {
        WinMissions(5);
        game.Execute(new EncounterLocationSpawnerCommand("Mission_1_6"));
        game.RunUntil(() => game.Reads("Locked_TAB"));
        game.Tap("Continue");
        game.Tap("start");
        ArriveInBattle();
        // The lesson was due after the fifth mission. Setting out must leave it open, not mark it
        // as completed.
        Assert.False(game.Get<TutorialsModel>().Get(CoreConstants.Tutorials.PURCHASE_SUMMON).IsCompleted);
    }

    /// <summary>
    /// Completes lessons by command, without showing them.
    /// </summary>
    void Skip(params ReadOnlySpan<string> lessons)
    {
        foreach (var lesson in lessons)
            game.Execute(new CompleteTutorialCommand(lesson));
    }

    // Taps as often as the lesson wants it, and sees it completed.
    void Follow(string lesson, int taps)
    {
        // Tap returns shortly after the last tap, and the completion may be recorded some frames
        // later.
        Tap(lesson, taps);
        game.RunUntil(() => game.Get<TutorialsModel>().Get(lesson).IsCompleted);
    }

    /// <summary>
    /// Waits for the text of the lesson, then does the given number of steps. A step shows either a
    /// spotlight or a page with Continue; if both are there, the spotlight is tapped.
    /// </summary>
    void Tap(string lesson, int taps)
    {
        // New tabs, heroes and chapters are announced first.
        game.RunUntil(() => game.Reads("TUTORIAL_" + lesson), beforeEachFrame: () => game.TapIfSeen("Continue", "claim"));
        for (var tap = 0; tap < taps; tap++)
        {
            game.RunUntil(() => game.Sees("spotlight") || game.Sees("Continue"));
            // The frame is measured only after the spotlight has had time to settle.
            game.Run(0.6f);
            // The smaller side of the spotlight must exceed SmallestButton; a frame of 200 by 10
            // fails. Steps without a spotlight pass, as there is nothing to measure.
            Assert.All(game.Shown().Where(static element => element.Name == "spotlight"), spotlight =>
                Assert.True(MathF.Min(spotlight.Frame.Width, spotlight.Frame.Height) > SmallestButton, $"{lesson} points at nothing"));
            game.Tap(game.Sees("spotlight") ? "spotlight" : "Continue");
            game.Run(0.6f);
        }
    }

    // A new skill may be announced on top.
    void CloseAll() => game.RunUntil(App.Current.IsRootNavigatorOnMainScreen, beforeEachFrame: () =>
    {
        game.Back();
        game.Run(1);
    });

    /// <summary>
    /// The scene alone is not enough: a tap needs the battle's own buttons, and the pause button
    /// shows that they are there.
    /// </summary>
    void ArriveInBattle() => game.RunUntil(() => game.Scene == SceneType.Location && game.Sees("pause"));

    // As the end of a battle records it.
    void WinMissions(int last)
    {
        // Only campaign missions not yet completed are taken, so calls add up: after
        // WinMissions(6), WinMissions(7) wins just one. A mission without a campaign key, such as
        // a tower, is passed over.
        foreach (var mission in game.Get<LocationsModel>().Values.Where(mission => mission is { CampaignKey: not null, IsCompletedOnce: false } && mission.LevelNumber <= last))
        {
            game.Execute(new EncounterLocationSpawnerCommand(mission.Key));
            // The drop is claimed as for a victory, before the mission is marked as completed.
            // This is what pays for the lessons.
            game.World.Execute(new GetLocationDropCommand(mission.Key, IsCompleted: true), default(IReadOnlyList<Drop>)!);
            game.Execute(new CompleteLocationCommand(mission.Key));
        }
    }
}
