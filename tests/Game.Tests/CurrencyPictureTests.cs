/*
 * Takes the keys from the text of the currency configuration, looks each one up in the picture
 * book and reports those without a picture.
 */
using System.Text.RegularExpressions;
using Engine.Assets;
using Engine.Canvas.Pictures;

namespace Game.Tests;

[Trait("Checks", "Content")]
public sealed class CurrencyPictureTests
{
    [Fact]
    public void Every_currency_has_a_picture()
    {
        var assets = GameContent.Open();
        var pictures = new PictureBook(assets, PictureBook.IconFile);
        // The pattern is tied to the start of a line, so an indented key is not picked up.
        var keys = Regex.Matches(assets.Load<TextAsset>("Configs/main/currencies").Text, "^key: \"(.+)\"", RegexOptions.Multiline).Select(row => row.Groups[1].Value);
        ContentUseTests.AssertNone(keys.Where(key => pictures.Find(key) == null).Select(static key => $"{ContentUseTests.PlaceOf("Configs/main/currencies.txt", $"key: \"{key}\"")}: '{key}' has no picture in content/art"));
    }
}
