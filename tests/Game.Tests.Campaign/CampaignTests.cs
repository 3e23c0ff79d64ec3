/*
 * Lets an OrdinaryPlayer play the first chapter from a new game and checks how hard it is, what it
 * teaches and what it pays. The first battle is fought without setting out; after that each one
 * follows the round of Fight, ReturnToHub and SetOut, after a defeat as well as after a victory.
 * The tests differ in how the player is held back: not at all, by first leaving each squad alone,
 * or by never training heroes. The private Fight prints each outcome and makes sure that test and
 * player agree on the mission.
 */
using Game.Domain;
using Game.Domain.MainTabs;
using Game.Domain.Summons;

namespace Game.Tests.Campaign;

public sealed class CampaignTests(ITestOutputHelper output)
{
    const int Missions = 15;
    /// <summary>
    /// Counted over the whole chapter in the newcomer's test, but for each mission anew in the test
    /// of squads left alone.
    /// </summary>
    const int MostDefeats = 3;
    const double MostMinutes = 60;

    // Lessons that may come after the first chapter.
    static readonly string[] LateLessons = [CoreConstants.Tutorials.FIRST_DEFEAT, CoreConstants.Tutorials.BURST];

    /// <summary>
    /// Keys that were printed already. Add returns true only the first time, which is what filters
    /// the news; xUnit creates a new instance for each seed, so every run starts empty.
    /// </summary>
    readonly HashSet<string> opened = [];

    /// <summary>Whoever changes the balance names more of them in CHAPTER_SEEDS, as in "1 2 3", to see more than one player's luck.</summary>
    public static TheoryData<int> Seeds => [.. (Environment.GetEnvironmentVariable("CHAPTER_SEEDS") ?? "1").Split(' ').Select(int.Parse)];

    /// <summary>Prints how hard each mission is, and what it leads to.</summary>
    [Theory]
    [MemberData(nameof(Seeds))]
    public void A_newcomer_holds_the_first_chapter_at_one_sitting_and_is_given_every_lesson_once(int seed)
    {
        using var game = new WholeGame(seed);
        var player = new OrdinaryPlayer(game);
        var defeats = 0;

        for (var mission = 1; mission <= Missions; mission++)
        {
            var attempts = 1;
            // The counter rises only after a defeat: a win at once leaves 1, one defeat and then a
            // win leaves 2.
            for (; !Fight(player, mission); attempts++)
            {
                // The fourth defeat fails the test right here, so a hopeless mission can't keep
                // the loop going.
                Assert.InRange(++defeats, 1, MostDefeats);
                player.ReturnToHub();
                player.SetOut();
            }
            player.ReturnToHub();
            // After the last mission the player stays in the hub, where the totals are taken.
            if (mission < Missions)
                player.SetOut();
            output.WriteLine($"    after {attempts} attempts: {string.Join(", ", FindNews(game, player))}");
        }

        // Unscaled time counts the slow motion of lessons at full length, as the player at the
        // screen feels it.
        var (minutes, heroes) = (game.Host.Clock.UnscaledTime / 60, game.Heroes.UnlockedValues.Length);
        output.WriteLine($"{defeats} defeats, {minutes:0} minutes, {heroes} heroes, {game.Get<SummonsModel>().SummonsDropCount} packs opened");
        Assert.InRange(minutes, 0, MostMinutes);
        Assert.InRange(heroes, 6, 12);
        foreach (var lesson in player.Lessons.All)
        {
            // A late lesson may be missing altogether. Once told, it has to meet the same rule as
            // the others: told once, and what it teaches has worked.
            var isLate = LateLessons.Contains(lesson.Key) && lesson.Minutes.Count == 0;
            Assert.True(isLate || lesson is { Minutes.Count: 1, HasSucceeded: true }, $"{lesson.Key} was told {lesson.Minutes.Count} times, and what it teaches {(lesson.HasSucceeded ? "worked" : "did not work")}");
        }
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void From_the_second_mission_on_a_squad_that_is_left_alone_loses_until_it_has_automatic_fire()
    {
        // Many a squad wins the second mission by luck, so the seed is fixed.
        using var game = new WholeGame(seed: 7);
        var player = new OrdinaryPlayer(game);
        for (var mission = 1; mission <= 5; mission++)
        {
            if (mission > 1)
                player.SetOut();
            // The squad must first lose this mission unaided; then the player returns and wins it.
            // The first mission and those that begin unnoticed are spared the lonely attempt.
            if (mission > 1 && !game.Location.BeginsUnnoticed)
            {
                Watch(game);
                player.ReturnToHub();
                player.SetOut();
            }
            for (var defeats = 0; !Fight(player, mission);)
            {
                Assert.InRange(++defeats, 1, MostDefeats);
                player.ReturnToHub();
                player.SetOut();
            }
            player.ReturnToHub();
        }
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void Untrained_heroes_win_four_missions_and_at_most_one_more(int seed)
    {
        using var game = new WholeGame(seed);
        var player = new OrdinaryPlayer(game) { TrainsHeroes = false };
        // Both values belong to the battle about to be fought. They are renewed together after
        // each victory, so after the defeat they hold the lost mission and the money from before
        // it.
        var (mission, bucks) = (1, game.Balance("Bucks"));
        while (Fight(player, mission))
        {
            player.ReturnToHub();
            player.SetOut();
            (mission, bucks) = (mission + 1, game.Balance("Bucks"));
        }

        // This is the mission that was lost, so 5 means four victories and 6 means five.
        Assert.InRange(mission, 5, 6);
        player.ReturnToHub();
        Assert.False(game.Location.IsCompletedOnce);
        Assert.True(game.Balance("Bucks") > bucks, "a lost battle pays a little");
        Assert.Empty(game.Errors);
    }

    // Only introductions are closed.
    static void Watch(WholeGame game)
    {
        // An open introduction is closed before the next frame, or it could hold up the battle;
        // nothing else is done for the squad.
        game.RunUntil(() => game.Location.IsCleared || game.Heroes.IsSessionTeamDead, seconds: 300, () =>
        {
            if (game.Sees("close"))
                game.Tap("close");
        });
        Assert.False(game.Location.IsCleared, $"Mission {game.Location.LevelNumber} is won without a player");
    }

    bool Fight(OrdinaryPlayer player, int mission)
    {
        var outcome = player.Fight();
        output.WriteLine($"mission {outcome.Mission} {(outcome.IsWon ? "won" : "lost")} in {outcome.Seconds:0} s with {outcome.Power:0%} of its power, {outcome.Health:0%} health left");
        // Expects the same mission after a defeat and the next one after a victory; anything else
        // would credit the result to the wrong mission.
        Assert.Equal(mission, outcome.Mission);
        return outcome.IsWon;
    }

    // The lessons and tabs that were not there before.
    IEnumerable<string> FindNews(WholeGame game, OrdinaryPlayer player) =>
        player.Lessons.All.Where(static lesson => lesson.Minutes.Count > 0).Select(static lesson => lesson.Key)
            .Concat(game.Get<MainTabsModel>().AllValues.Where(static tab => tab.IsUnlocked).Select(static tab => $"tab {tab.Key}"))
            .Where(opened.Add);
}
