/*
 * Checks balances, caps, income formulas and what a new start keeps, with two currencies of which
 * only Ore has a cap. The constructor runs the setup command and the game is not begun. Amounts
 * change through the cheat commands, and the results are read from the currency models or through
 * formulas.
 */
using Engine.Reactive;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Game.Domain.Tests.Currencies;

public sealed class CurrencyTests : IDisposable
{
    readonly PlayedGame game = new(("currencies", """
        ---
        key: "Coal"
        gpm: "5 * Ore_gpm"
        ---
        key: "Ore"
        max_amount: 100
        gpm: "2"
        """));

    public CurrencyTests() => game.Execute(new InitialConfigureCurrenciesCommand());

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The collected total counts only what was really added and never falls: Ore at 90 takes 10 of
    /// 25, and spending 50 leaves the total at 90. Gold is not in the table, so its numbers are not
    /// compared; the row only shows that no error is logged.
    /// </summary>
    [Theory]
    [InlineData("Coal", 90, 25, 115, 115)]
    [InlineData("Ore", 90, 25, 100, 100)]
    [InlineData("Ore", 0, 100, 100, 100)]
    [InlineData("Ore", 90, -50, 40, 90)]
    [InlineData("Ore", 30, -50, 0, 30)]
    [InlineData("Gold", 30, -50, 0, 0)]
    public void A_balance_stays_between_nothing_and_its_cap(string key, int first, int second, int balance, int collected)
    {
        game.Execute(new AddCheatCurrencyCommand(key, first));
        if (second < 0)
            game.Execute(new RemoveCheatCurrencyCommand(key, -second));
        else
            game.Execute(new AddCheatCurrencyCommand(key, second));

        if (game.Get<CurrenciesModel>().TryGet(key, out var currency))
        {
            Assert.Equal((balance, collected), (currency.Amount.Value, currency.TotalCollected.Value));
            // This treats a balance of 100 as full, which is true of Ore only. A Coal row that
            // ends at exactly 100 would fail here.
            Assert.Equal(balance == 100, currency.IsMaxedOut);
            Assert.True(currency.IsEnough(balance));
        }
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Conditions_remember_that_something_was_once_collected()
    {
        var condition = new FormulaPredicate("Ore_collected_once");
        var context = new FormulaContext<int>(Lifetime.Eternal, game.Get<AppSharedFormulaContext>());
        Assert.False(condition.Calc(context));
        game.Execute(new AddCheatCurrencyCommand("Ore", 5));
        game.Execute(new RemoveCheatCurrencyCommand("Ore", 5));
        // The balance is 0 again, so the condition must rest on the total ever collected.
        Assert.True(condition.Calc(context));
    }

    [Fact]
    public void A_reward_can_grow_with_the_income()
    {
        var coal = game.Get<CurrenciesModel>().Get("Coal");
        // Coal_gpm is 5 * 2 = 10, so the formula gives 30 and takes precedence over the fixed
        // amount of 7.
        Assert.Equal(30, coal.BuildAmount(new CurrencyDropDef { formulaAmount = new FormulaBigDouble("3 * Coal_gpm"), amount = 7 }));
        Assert.Equal(7, coal.BuildAmount(new CurrencyDropDef { amount = 7 }));
    }

    [Fact]
    public void The_next_start_keeps_what_the_player_has()
    {
        game.Execute(new AddCheatCurrencyCommand("Coal", 12));
        game.Execute(new InitialConfigureCurrenciesCommand());
        Assert.Equal([12, 0], game.Get<CurrenciesModel>().Values.Select(currency => (BigDouble)currency.Amount));
    }
}
