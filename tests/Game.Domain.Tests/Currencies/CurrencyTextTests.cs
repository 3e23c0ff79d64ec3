/*
 * Checks that every currency in the game's own table has both a name text and an info text under
 * keys built from its key.
 */
using Game.Domain.Definitions;
using Game.Domain.Tests.Definitions;

namespace Game.Domain.Tests.Currencies;

[Trait("Checks", "Content")]
public class CurrencyTextTests
{
    [Fact]
    public void Every_currency_can_say_what_it_is_for()
    {
        using var game = new PlayedGame();
        AuthoredRows.CheckTexts("currencies", game.Get<GameDef>().Currencies.Items, static currency => ["CURRENCY_NAME_" + currency.key, "CURRENCY_INFO_" + currency.key]);
    }
}
