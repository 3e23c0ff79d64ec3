/*
 * Opens large numbers of packs from the shipped tables and compares what comes out with the
 * guarantees, the displayed chances and the pace at which heroes should be met. The constructor
 * sets up only currencies, summons, heroes and wishes, and ties the number of opened packs to the
 * property that the row conditions read. Open puts that number wherever a test wants it, so any
 * stretch of packs can be repeated. The random source is shared by the whole process and is
 * therefore seeded before each test and put back after it.
 */
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Summons;
using Game.Domain.WishList;
using Velmora;
using Velmora.DropSystem;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Summons;

/// <summary>What comes out of the packs of the game's own tables.</summary>
[Trait("Checks", "Content")]
public sealed class SummonChancesTests : IDisposable
{
    const string Call = CoreConstants.Summons.SUMMON_SINGLE;

    static readonly string[] RareHeroes = ["Hero_Otto", "Hero_Grandma", "Hero_Baker", "Hero_Professor"];

    readonly PlayedGame game = new();
    /// <summary>
    /// Field initialisers run before the constructor body, so this keeps the earlier source for
    /// Dispose.
    /// </summary>
    readonly Random chance = RandomUtils.Source;

    public SummonChancesTests()
    {
        // A fixed seed gives the same draws on each run, so the statistical checks do not fail now
        // and then by chance.
        RandomUtils.Source = new Random(1);
        game.Execute(new InitialConfigureCurrenciesCommand());
        game.Execute(new InitialConfigureSummonItemsCommand());
        game.Execute(new InitialConfigureSummonsCommand());
        game.Execute(new CreateInitialHeroesCommand());
        game.Execute(new InitialConfigureWishListSlotsCommand());
        var summons = game.Get<SummonsModel>();
        game.Get<GamePropertiesModel>().RegisterAutoSyncedProperty(
            summons.Get(Call).Lifetime, Domain.GameProperties.Ints.OpenedSummonDrops, () => summons.SummonsDropCount);
    }

    public void Dispose()
    {
        RandomUtils.Source = chance;
        game.Dispose();
    }

    [Fact]
    public void The_first_and_every_tenth_pack_hold_a_certain_hero_and_nobody_comes_before_both()
    {
        var opened = Open(60, from: 0);
        // Among the first ten packs exactly two hold a hero, in this order.
        Assert.Equal(["Hero_Marta", "Hero_Veil"], opened.Take(10).Select(HeroIn).OfType<string>());
        Assert.Equal("Hero_Veil", HeroIn(opened[9]));
        // The array counts from 0, so these are packs 20 to 60 in tens. The four rare heroes take
        // turns, and the fifth guarantee starts again with the first.
        Assert.Equal([.. RareHeroes, RareHeroes[0]], new[] { 19, 29, 39, 49, 59 }.Select(number => HeroIn(opened[number])));
        Assert.All(opened, info => Assert.Equal(RareHeroes.Contains(info.Drop.ItemKey), info.IsRare));
    }

    [Theory]
    [InlineData(1)] // before the fifth hero
    [InlineData(10)]
    public void Packs_hold_what_the_player_reads_as_often_as_they_read_it(int from)
    {
        const int Draws = 100_000;
        // From 1, eight packs cover the counts 1 to 8 and stop before the guarantee at 9; from 10
        // they stop well before 19. A larger number would mix certain heroes into the measured
        // chances.
        const int Uncertain = 8; // packs in a row that no guarantee decides
        // Opens nothing and only sets the count, so that the rows below are those available at
        // this point.
        Open(0, from);
        var rows = game.Get<SummonItemsModel>().Values.Where(item => item.IsAvailable).ToArray();
        Assert.Equal(100, rows.Sum(row => row.DisplayedPercent));

        var drawn = rows.ToDictionary(row => row.Key, _ => 0);
        // 100,000 draws in rounds of 8 are 12,500 rounds without a rest. Each round starts at the
        // same count again. A drop counts for the first row that can give it, and one that fits no
        // row makes First throw.
        for (var i = 0; i < Draws; i += Uncertain)
            foreach (var info in Open(Uncertain, from))
                drawn[rows.First(row => CanGive(row.DropDef, info)).Key]++;

        Assert.All(rows, row =>
        {
            var part = row.DisplayedPercent / 100;
            // This is the standard deviation of a share over so many draws. A row of 1% gives
            // about 0.0003, so four of them allow roughly 0.87% to 1.13%.
            var deviation = Math.Sqrt(part * (1 - part) / Draws);
            Assert.InRange((double)drawn[row.Key] / Draws, part - 4 * deviation, part + 4 * deviation);
        });
    }

    [Fact]
    public void Wishes_count_as_soon_as_the_player_was_promised()
    {
        var items = game.Get<SummonItemsModel>();
        var promised = items.PacksUntilWishes;
        Assert.True(promised > 0);
        // The loop goes one pack past the promise to see that the countdown stays at 0 and the
        // wish rows stay available.
        for (var opened = 1; opened <= promised + 1; opened++)
        {
            Open(0, from: opened);
            Assert.Equal(Math.Max(0, promised - opened), items.PacksUntilWishes);
            Assert.Equal(opened >= promised, items.Values.Any(static item => item.IsAvailable && item.DropDef is HeroDropDef { heroKey: null }));
        }
    }

    // As many packs as gifts, quests and missions pay an ordinary player by then. Some heroes are met on the way, and only then come out of packs too.
    [Theory]
    [InlineData(23, 15, 0.5)]
    [InlineData(100, 60, 1)]
    public void An_ordinary_player_gets_to_know_the_heroes_in_time(int packs, int missions, double share)
    {
        const int Players = 100;
        // The level number is that of the next mission, hence one more than those won.
        game.Execute(new SetIntGamePropertyCommand(Domain.GameProperties.Ints.CampaignLevelNumber, missions + 1));
        var met = game.Get<GameDef>().Locations.Items.Where(mission => mission.levelNumber <= missions)
            .SelectMany(static mission => mission.victoryDrops).OfType<HeroDropDef>().Select(static drop => drop.heroKey!);
        // Heroes owned from the start or won in missions count as known even if no pack ever holds
        // them.
        var own = game.Get<HeroesModel>().Values.Where(hero => hero.IsDefault).Select(hero => hero.Key).Union(met).ToArray();
        // Every simulated player starts again at pack 0. Union drops repeated heroes, so the
        // average is over different heroes known.
        var known = Enumerable.Range(0, Players).Average(_ => Open(packs, from: 0).Select(HeroIn).OfType<string>().Union(own).Count());
        // The last argument is a tolerance: the average may be off by half a hero.
        Assert.Equal(share * game.Get<HeroesModel>().Values.Count, known, 0.5);
    }

    static string? HeroIn(SummonDropInfo info) => info.Drop.ItemTypeIs(CoreConstants.DropTypes.HERO) ? info.Drop.ItemKey : null;

    /// <summary>
    /// The row without a heroKey must come first, since the next pattern fits any hero row. It
    /// stands for any hero that is not rare. An item drop carries its rarity in IntAmount, so two
    /// rows for one item are told apart by it.
    /// </summary>
    static bool CanGive(DropDef def, SummonDropInfo info) => def switch
    {
        HeroDropDef { heroKey: null } => HeroIn(info) != null && !info.IsRare,
        HeroDropDef hero => hero.heroKey == HeroIn(info),
        CurrencyDropDef currency => currency.currency == info.Drop.ItemKey,
        ItemDropDef item => item.item == info.Drop.ItemKey && item.rarity == info.Drop.IntAmount,
        LootboxDropDef box => box.key == info.Drop.ItemKey,
        _ => false,
    };

    /// <summary>Opens packs as if so many had been opened before.</summary>
    SummonDropInfo[] Open(int packs, int from)
    {
        game.Change(() =>
        {
            game.Data.Summons.DropsCount.Value = from;
            game.Get<SummonsModel>().Get(Call).Data.PurchasedCount.Value = packs;
        });
        // The count was written straight into the saved data, so the property has to be
        // synchronised before the conditions of the rows are read.
        game.Execute(new SyncGamePropertiesCommand());
        return [.. Enumerable.Range(0, packs).Select(_ => game.Host.World.Execute(new OpenSummonCommand(Call), default(SummonDropInfo)))];
    }
}
