/*
 * Loads small themes from temporary content and checks what a box inherits and how faults are
 * reported. Read puts the line under test into a theme that already has a box named 'plate',
 * registers the loader and loads the file. Faults surface as a ContentException, either while
 * loading or when a missing box is asked for.
 */
using Engine.Assets;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Tests.Assets;

namespace Engine.Tests.Letters;

public sealed class ThemeTests : IDisposable
{
    readonly TemporaryContent content = new();

    /// <summary>
    /// The test runner calls this after every single case, as each one gets its own instance and
    /// with it its own content.
    /// </summary>
    public void Dispose() => content.Dispose();

    [Theory]
    [InlineData("""<box name="row" radios="3"/>""", "a <box> has no 'radios' (did you mean 'radius'?)")]
    [InlineData("""<box name="row" radius="wide"/>""", "radius: 'wide' is not a number")]
    [InlineData("""<box name="row" lip="4"/>""", "lip: a colour is missing")]
    [InlineData("""<box name="row" light="0.4 0.5"/>""", "light: '0.5' is too much")]
    [InlineData("""<box name="row" fill="blue"/>""", "fill: 'blue' is not written as #RRGGBB or #RRGGBBAA")]
    [InlineData("""<box name="row" base="plat"/>""", "base 'plat' does not stand before this line (did you mean 'plate'?)")]
    [InlineData("""<box name="plate"/>""", "there is already a <box> named 'plate'")]
    [InlineData("""<text name="body" size="30"/>""", "a text style needs a typeface or a base")]
    [InlineData("""<typeface name="body"><font file="Exo2_900Blak.ttf"/></typeface>""", "there is no font 'Exo2_900Blak.ttf' (did you mean 'Exo2_900Black.ttf'?)")]
    [InlineData("""<icon name="star"/>""", "a theme has no <icon>; it has <typeface>, <colour>, <text> and <box>")]
    public void Faults_name_the_file_the_line_and_what_was_expected(string line, string fault)
    {
        var exception = Assert.Throws<ContentException>(() => Read(line));

        // The whole message is compared, with file, line and suggestion. The 3 is where Read puts
        // the line.
        Assert.Equal($"content/ui/Theme.xml(3): {fault}", exception.Message);
    }

    [Fact]
    public void A_box_takes_over_what_its_base_has()
    {
        var theme = Read("""<box name="button" base="plate" light="0.5"/>""");

        // The name must be the box's own, although everything the line leaves out is taken from
        // 'plate'.
        Assert.Equal("button", theme.Box("button").Name);
        Assert.Equal(9, theme.Box("button").Pressed.Sunk);
        Assert.Equal("the theme has no box 'buton' (did you mean 'button'?)", Assert.Throws<ContentException>(() => theme.Box("buton")).Message);
    }

    Theme Read(string line)
    {
        var assets = content.With("ui/Theme.xml", $"<theme>\n<box name=\"plate\" lip=\"12 #102030\" fill=\"#FFFFFF\"/>\n{line}\n</theme>").Open();
        // The loader must be known to the store before Load asks for a Theme.
        assets.Register(file => new Theme(file, new PictureBook(assets, "")));
        return assets.Load<Theme>("ui/Theme");
    }
}
