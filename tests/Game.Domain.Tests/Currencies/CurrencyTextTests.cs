using Engine.Assets;
using Game.Domain.Definitions;

namespace Game.Domain.Tests.Currencies;

[Trait("Checks", "Content")]
public class CurrencyTextTests
{
    [Fact]
    public void Every_currency_can_say_what_it_is_for()
    {
        using var game = new PlayedGame();
        var written = Directory.GetFiles(Path.Combine(AssetStore.FindContent(), "Localizations")).SelectMany(File.ReadLines).ToHashSet();
        var wanted = game.Get<GameDef>().Currencies.Items.SelectMany(currency => new[] { "CURRENCY_NAME_" + currency.key, "CURRENCY_INFO_" + currency.key });
        Assert.Empty(wanted.Except(written));
    }
}
