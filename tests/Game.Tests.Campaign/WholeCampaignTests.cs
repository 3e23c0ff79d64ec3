using Game.Domain.Bursts;
using Game.Domain.Campaigns;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Velmora.Numerics;

namespace Game.Tests.Campaign;

/// <summary>The way through all chapters, for whoever uses all that there is and for whoever just plays. It takes minutes, so it is played only when CAMPAIGN_SEEDS
/// names players, as in "1 2".</summary>
public sealed class WholeCampaignTests(ITestOutputHelper output)
{
    const int MostDays = 21;
    const int MostDefeats = 25;
    const int MostDefeatsInAMission = 5;
    const int MostDefeatsWithAdvice = 3;

    public static TheoryData<int> Seeds => [.. (Environment.GetEnvironmentVariable("CAMPAIGN_SEEDS") ?? "1").Split(' ').Select(int.Parse)];

    public static TheoryData<int, bool> Players => [.. from seed in Seeds from leavesTheRoad in (bool[])[true, false] select (seed.Data, leavesTheRoad)];

    /// <summary>Prints how each mission went, and then the same by chapter, with what has come in so far and what lies unused.</summary>
    [LongTheory("CAMPAIGN_SEEDS")]
    [MemberData(nameof(Players))]
    public void Half_an_hour_a_day_leads_to_the_end_of_the_road_within_three_weeks(int seed, bool leavesTheRoad)
    {
        using var game = new WholeGame(seed);
        var player = new RegularPlayer(game) { LeavesTheRoad = leavesTheRoad };
        var summary = new List<string>();
        var defeatsByMission = new List<int>();
        foreach (var chapter in game.Get<CampaignsModel>().Values.OrderBy(static chapter => chapter.Order))
        {
            var (firstDay, lengths) = (player.Day, new List<double>());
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
                defeatsByMission.Add(tries - 1);
                if (mission.IsRegularMission)
                    lengths.Add(outcome.Seconds);
            }
            var heroes = game.Heroes.UnlockedValues;
            var slots = game.Get<EquippedSlotsModel>().Values.Where(slot => heroes.Any(hero => hero.InSquad && hero.Weapon.WeaponType == slot.WeaponType)).ToArray();
            summary.Add(
                $"{chapter.Key,-8} {chapter.Locations.Count} missions, {defeatsByMission.TakeLast(chapter.Locations.Count).Sum(),2} defeats, days {firstDay,2} to {player.Day,2}, street fights of {lengths.Average():0} s, " +
                $"{heroes.Length,2} heroes up to tier {heroes.Max(static hero => hero.Tier),2}, level {heroes.Max(static hero => hero.Lvl),3}, burst {game.Get<BurstsModel>().Values.Max(static burst => burst.Lvl),2}, " +
                $"gear of rarity {slots.Average(static slot => (int?)slot.EquippedItem?.ItemRarity ?? 0):0.0}, level {slots.Average(static slot => slot.Level):0}");
            summary.Add($"    earned (left): {string.Join(", ", game.Get<CurrenciesModel>().Values.Where(IsGathered).Select(Describe))}");
        }
        summary.ForEach(output.WriteLine);
        output.WriteLine($"{player.Day} days, {defeatsByMission.Sum()} defeats, at most {defeatsByMission.Max()} in a mission");
        Assert.InRange(player.Day, 1, MostDays);
        Assert.InRange(defeatsByMission.Sum(), 0, MostDefeats);
        Assert.InRange(defeatsByMission.Max(), 0, MostDefeatsInAMission);

        // There is no mission left, but bosses, towers and everything else go on.
        player.BeginDay();
        Assert.Empty(game.Errors);
    }

    /// <summary>Prints the missions that were lost at first, with the power of each try.</summary>
    [LongTheory("CAMPAIGN_SEEDS")]
    [MemberData(nameof(Seeds))]
    public void Whoever_opens_gear_and_bursts_only_when_a_defeat_advises_it_goes_on_after_three_battles(int seed)
    {
        using var game = new WholeGame(seed);
        var player = new RegularPlayer(game) { OpensGearAndBursts = false };
        foreach (var mission in game.Get<CampaignsModel>().Values.OrderBy(static chapter => chapter.Order).SelectMany(static chapter => chapter.Locations))
        {
            if (!mission.IsCurrent)
                player.SetOut();
            var tries = new List<OrdinaryPlayer.Outcome> { player.Fight() };
            while (!tries[^1].IsWon)
            {
                player.SetOut();
                tries.Add(player.Fight());
            }
            if (tries.Count > 1)
                output.WriteLine($"{mission.Key,-12} won at last with {string.Join(", ", tries.Select(static outcome => $"{outcome.Power:0%}"))} of its power");
            Assert.InRange(tries.Count - 1, 0, MostDefeatsWithAdvice);
        }
        Assert.Empty(game.Errors);
    }

    // Bucks, stars and copies are told by levels, quests and tiers.
    static bool IsGathered(CurrencyModel currency) =>
        currency is { Category: CurrencyCategory.Primary or CurrencyCategory.Secondary or CurrencyCategory.MasterCoin, Key: not "Bucks" };

    static string Describe(CurrencyModel currency) => $"{currency.Key} {ToWhole(currency.TotalCollected)} ({ToWhole(currency.Amount)})";

    static int ToWhole(BigDouble amount) => (int)Math.Round(amount.ToDoubleUnsafe());
}
