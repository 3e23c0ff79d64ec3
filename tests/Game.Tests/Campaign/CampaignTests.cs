/*
 * Measures the balance of the first chapter by letting an ordinary player fight it under a given
 * seed. One test demands that all missions are won within limits on defeats, time and heroes; the
 * other that a player who trains nobody gets stuck early. Both take turns between Fight,
 * ReturnToHub and SetOut, and Fight prints every outcome.
 */
using Game.Domain.Summons;
using Xunit.Abstractions;

namespace Game.Tests.Campaign;

public sealed class CampaignTests(ITestOutputHelper output)
{
    const int Missions = 15;
    const int MostDefeats = 3;
    const double MostMinutes = 60;

    /// Whoever changes the balance names more of them in CHAPTER_SEEDS, as in "1 2 3", to see more than one player's luck.
    public static TheoryData<int> Seeds => [.. (Environment.GetEnvironmentVariable("CHAPTER_SEEDS") ?? "1").Split(' ').Select(int.Parse)];

    /// Prints how hard each mission is.
    [Theory]
    [MemberData(nameof(Seeds))]
    public void The_first_chapter_is_held_at_one_sitting_with_what_the_game_pays(int seed)
    {
        using var game = new WholeGame(seed);
        var player = new OrdinaryPlayer(game);
        var defeats = 0;

        for (var mission = 1; mission <= Missions; mission++)
        {
            if (mission > 1)
                player.SetOut();
            while (!Fight(player, mission))
            {
                // The count covers the whole chapter, not one mission: the fourth defeat gives 4
                // and fails.
                Assert.InRange(++defeats, 1, MostDefeats);
                player.ReturnToHub();
                player.SetOut();
            }
            player.ReturnToHub();
        }

        var (minutes, heroes) = (game.Host.Clock.Time / 60, game.Heroes.UnlockedValues.Length);
        output.WriteLine($"{defeats} defeats, {minutes:0} minutes, {heroes} heroes, {game.Get<SummonsModel>().SummonsDropCount} packs opened");
        Assert.InRange(minutes, 0, MostMinutes);
        Assert.InRange(heroes, 7, 11);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Untrained_heroes_win_four_missions_and_at_most_one_more(int seed)
    {
        using var game = new WholeGame(seed);
        var player = new OrdinaryPlayer(game) { TrainsHeroes = false };
        var (mission, bucks) = (1, game.Balance("Bucks"));
        // Ends with the first defeat, so mission is then the number of the lost one: 5 after four
        // victories, 6 after five.
        while (Fight(player, mission))
        {
            player.ReturnToHub();
            player.SetOut();
            (mission, bucks) = (mission + 1, game.Balance("Bucks"));
        }

        Assert.InRange(mission, 5, 6);
        player.ReturnToHub();
        Assert.False(game.Location.IsCompletedOnce);
        // The balance was last read just before the lost battle, so wins and spending in the hub
        // don't blur the comparison.
        Assert.True(game.Balance("Bucks") > bucks, "a lost battle pays a little");
        Assert.Empty(game.Errors);
    }

    bool Fight(OrdinaryPlayer player, int mission)
    {
        var outcome = player.Fight();
        output.WriteLine($"mission {outcome.Mission} {(outcome.IsWon ? "won" : "lost")} in {outcome.Seconds:0} s with {outcome.Power:0%} of its power, {outcome.Health:0%} health left");
        // Keeps the test's own count in step with the game, so a skipped or repeated mission fails
        // at once.
        Assert.Equal(mission, outcome.Mission);
        return outcome.IsWon;
    }
}
