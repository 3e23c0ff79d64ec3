/*
 * Checks how BuildDropCommand turns a definition into a Drop: the amount of a currency, the
 * nesting of boxes and the choice of a hero. Each test gets a game of its own, in which the
 * constructor sets up currencies and heroes before anything is built. Build runs the command and
 * hands back the drop without opening it.
 */
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Velmora;
using Velmora.DropSystem;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Game.Domain.Tests.Drops;

public sealed class DropBuildingTests : IDisposable
{
    readonly PlayedGame game = new();

    public DropBuildingTests()
    {
        game.Execute(new InitialConfigureCurrenciesCommand());
        game.Execute(new CreateInitialHeroesCommand());
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The formula is added to the amount, so 10 and "5" give 15. The bounds come after: 3 rises to
    /// a least of 5, and 30 falls to a most of 10. Without an amount the result is 0, even with an
    /// upper bound. In the last case any number from 5 to 10 passes.
    /// </summary>
    [Theory]
    [InlineData(10, "5", null, null, 15, 15)]
    [InlineData(10, null, null, null, 10, 10)]
    [InlineData(3, null, 5, null, 5, 5)]
    [InlineData(30, null, null, 10, 10, 10)]
    [InlineData(null, null, null, 10, 0, 0)]
    [InlineData(100, null, 5, 10, 5, 10)]
    public void An_amount_of_a_currency_keeps_to_its_bounds(int? amount, string? formula, int? min, int? max, int least, int most)
    {
        // Null must stay null, so that a missing bound is not taken for a bound of 0.
        static ProtectedBigDouble? Read(int? value) => value is { } number ? (BigDouble)number : null;
        var def = new CurrencyDropDef { currency = "Gems", amount = Read(amount), min = Read(min), max = Read(max) };
        if (formula != null)
            def.formulaAmount = new FormulaBigDouble(formula);
        Assert.InRange(Build(def).BigDoubleAmount.ToDoubleUnsafe(), least, most);
    }

    [Fact]
    public void A_box_is_packed_with_everything_that_is_in_it()
    {
        var box = Build(new LootboxDropDef
        {
            key = "chest",
            drops =
            [
                new HeroDropDef { heroKey = "Hero_Girl_17" },
                new LootboxDropDef { key = "inner", drops = [new ItemDropDef { item = "any_head", rarity = 4 }] },
            ],
        });
        // The order of the definitions is kept, and the rarity 4 of the inner item arrives as its
        // intAmount.
        Assert.Equal("[Drop: type=hero, key=Hero_Girl_17, intAmount=1]", box.LootBoxDrops[0].ToString());
        Assert.Equal("[Drop: type=item, key=any_head, intAmount=4]", box.LootBoxDrops[1].LootBoxDrops[0].ToString());
    }

    [Fact]
    public void A_hero_who_is_not_named_or_not_there_is_drawn_from_all()
    {
        var heroes = game.Get<HeroesModel>().Values.Select(hero => hero.Key).ToArray();
        // A missing key and an unknown one both lead to a hero of the model, and neither is logged
        // as an error.
        foreach (var key in new[] { null, "Hero_Nobody" })
            Assert.Contains(Build(new HeroDropDef { heroKey = key }).ItemKey, heroes);
        Assert.Empty(game.Errors);
    }

    Drop Build(DropDef def) => game.Host.World.Execute(new BuildDropCommand(def), default(Drop));
}
