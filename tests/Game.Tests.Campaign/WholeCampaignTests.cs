using Game.Domain.Bursts;
using Game.Domain.Campaigns;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Velmora.Numerics;

namespace Game.Tests.Campaign;

/// <summary>One player's way through all chapters. It takes minutes, so it is played only when CAMPAIGN_SEEDS names players, as in "1 2".</summary>
public sealed class WholeCampaignTests(ITestOutputHelper output)
{
    const int MostDays = 21;

    public static TheoryData<int> Seeds => [.. (Environment.GetEnvironmentVariable("CAMPAIGN_SEEDS") ?? "1").Split(' ').Select(int.Parse)];

    /// <summary>Prints how each mission went, and then the same by chapter, with what has come in so far and what lies unused.</summary>
    [LongTheory("CAMPAIGN_SEEDS")]
    [MemberData(nameof(Seeds))]
    public void Half_an_hour_a_day_leads_to_the_end_of_the_road_within_three_weeks(int seed)
    {
        using var game = new WholeGame(seed);
        var player = new RegularPlayer(game);
        var summary = new List<string>();
        foreach (var chapter in game.Get<CampaignsModel>().Values.OrderBy(static chapter => chapter.Order))
        {
            var (firstDay, defeats, lengths) = (player.Day, 0, new List<double>());
            foreach (var mission in chapter.Locations)
            {
                if (!mission.IsCurrent)
                    player.SetOut();
                var (day, tries) = (player.Day, 1);
                var outcome = player.Fight();
                for (; !outcome.IsWon; tries++)
                {
                    player.SetOut();
                    Assert.InRange(player.Day - day, 0, 1);
                    outcome = player.Fight();
                }
                output.WriteLine(
                    $"{mission.Key,-12} day {player.Day,2}  {tries} tries {outcome.Seconds,4:0} s with {outcome.Power,4:0%} of its power, {outcome.Health,4:0%} health left");
                defeats += tries - 1;
                if (mission.IsRegularMission)
                    lengths.Add(outcome.Seconds);
            }
            var heroes = game.Heroes.UnlockedValues;
            summary.Add(
                $"{chapter.Key,-8} {chapter.Locations.Count} missions, {defeats,2} defeats, days {firstDay,2} to {player.Day,2}, street fights of {lengths.Average():0} s, " +
                $"{heroes.Length,2} heroes up to tier {heroes.Max(static hero => hero.Tier),2}, level {heroes.Max(static hero => hero.Lvl),3}, burst {game.Get<BurstsModel>().Values.Max(static burst => burst.Lvl),2}");
            summary.Add($"    earned (left): {string.Join(", ", game.Get<CurrenciesModel>().Values.Where(IsGathered).Select(Describe))}");
        }
        summary.ForEach(output.WriteLine);
        Assert.InRange(player.Day, 1, MostDays);

        // There is no mission left, but bosses, towers and everything else go on.
        player.BeginDay();
        Assert.Empty(game.Errors);
    }

    // Bucks, stars and copies are told by levels, quests and tiers.
    static bool IsGathered(CurrencyModel currency) =>
        currency is { Category: CurrencyCategory.Primary or CurrencyCategory.Secondary or CurrencyCategory.MasterCoin, Key: not "Bucks" };

    static string Describe(CurrencyModel currency) => $"{currency.Key} {ToWhole(currency.TotalCollected)} ({ToWhole(currency.Amount)})";

    static int ToWhole(BigDouble amount) => (int)Math.Round(amount.ToDoubleUnsafe());
}
