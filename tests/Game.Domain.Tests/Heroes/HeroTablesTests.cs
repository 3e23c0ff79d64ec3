/*
 * Checks the game's own hero and receipt tables, read through a game without replacement tables,
 * for missing texts and for gaps in the tier prices.
 */
using Game.Domain.Definitions;
using Game.Domain.Tests.Definitions;

namespace Game.Domain.Tests.Heroes;

/// <summary>What the rules take for granted of the game's own tables.</summary>
[Trait("Checks", "Content")]
public sealed class HeroTablesTests : IDisposable
{
    readonly PlayedGame game = new();

    GameDef Tables => game.Get<GameDef>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_hero_has_a_name() =>
        AuthoredRows.CheckTexts("heroes", Tables.Heroes.Items, static hero => ["HERO_NAME_" + hero.key, "HERO_INFO_" + hero.key]);

    // A tier without a price would be free.
    [Fact]
    public void Every_tier_below_the_top_has_its_price()
    {
        // The top tier needs no receipt. With a lowest tier of 5 and a top of 15 the rows must be
        // 5 to 14, in that order and without repeats.
        var lowest = Tables.Heroes.Items.Min(hero => hero.initialTier);
        Assert.Equal(Enumerable.Range(lowest, CoreConstants.Heroes.MAX_TIER - lowest), Tables.Receipts.Items.Select(receipt => receipt.tier));
        AuthoredRows.CheckAll("receipts", Tables.Receipts.Items, static receipt => Assert.True(receipt.copies > 0, "needs copies"));
    }
}
