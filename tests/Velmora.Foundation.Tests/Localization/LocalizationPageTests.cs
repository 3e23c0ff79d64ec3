/*
 * Checks the faults that localization pages report, and the real pages of the game's content. The
 * theory loads one faulty page and expects a single error with its path, row and reason. The
 * content test loads all pages, gathers whatever is logged meanwhile, and adds the keys that stand
 * on more than one page.
 */
using Engine.Assets;
using Engine.Hosting;
using Velmora.Localization;

namespace Velmora.Foundation.Tests.Localization;

public class LocalizationPageTests
{
    /// <summary>
    /// Fills two rows and ends with a line break, so whatever is appended begins at row 3.
    /// </summary>
    const string Play = "PLAY\nEN DE ES FR JA KO RU: Play\n";

    /// <summary>
    /// Each expected fault starts at the row number, as the test puts the path and the bracket in
    /// front. Comment rows count too, which places the second PLAY at 4.
    /// </summary>
    [Theory]
    [InlineData("PLAY\nEN DE ES FR KO: Play", "1): 'PLAY' has no text in JA, RU")]
    [InlineData("WAVE\nEN ES FR JA KO RU: Wave {n} [i:Gems]\nDE: Welle", "1): 'WAVE' shows Gems, n in EN, but no variables in DE")]
    [InlineData(Play + "# a comment\nPLAY\nEN DE ES FR JA KO RU: Go", "4): 'PLAY' has texts further up already; the ones here count")]
    [InlineData(Play + "EN: Go", "3): 'PLAY' has two texts in EN")]
    [InlineData(Play + "IT: Gioca", "3): 'IT' is no language; there are EN, DE, ES, FR, JA, KO, RU")]
    [InlineData(Play + "EN Go", "3): 'EN Go' is neither a key nor a text; a text begins with its language, as in 'EN: Play'")]
    [InlineData("EN: Play\n" + Play, "1): 'Play' has no key above it")]
    public void A_fault_names_its_place(string text, string fault)
    {
        using var app = new TestApplication(("Localizations/Kit.txt", text));
        app.Host.Assets.Register(file => new LocalizationPage(file));
        app.Host.Assets.Load<LocalizationPage>("Localizations/Kit");
        Assert.Equal("content/Localizations/Kit.txt(" + fault, Assert.Single(app.Errors));
    }

    [Fact, Trait("Checks", "Content")]
    public void The_texts_of_the_game_are_whole()
    {
        var faults = new List<string>();
        void Collect(LogEntry entry) => faults.Add(entry.Message);
        var assets = new AssetStore(AssetStore.FindContent());
        assets.Register(file => new LocalizationPage(file));

        Log.Written += Collect;
        // ToArray forces the lazy loading to happen while Collect still listens to the static log
        // event.
        var pages = assets.Addresses("Localizations").Select(assets.Load<LocalizationPage>).ToArray();
        Log.Written -= Collect;

        Assert.NotEmpty(pages);
        // The table of the key language has the keys as its values. Distinct counts a key once per
        // page, so a count above 1 means several pages.
        var keys = pages.SelectMany(page => page.Tables.Single(table => table.Lang == LocalizationService.KeyLanguage).Values.Distinct());
        faults.AddRange(keys.CountBy(key => key).Where(key => key.Value > 1).Select(key => $"'{key.Key}' stands in {string.Join(" and ", PlacesOf(key.Key))}"));
        Faults.AssertNone(faults);
    }

    /// <summary>
    /// Trim finds indented keys as well. Index counts from 0, so the row at index 3 is reported as
    /// 4.
    /// </summary>
    static IEnumerable<string> PlacesOf(string key) =>
        from path in Directory.EnumerateFiles(Path.Combine(AssetStore.FindContent(), "Localizations"))
        from row in File.ReadLines(path).Index()
        where row.Item.Trim() == key
        select $"content/Localizations/{Path.GetFileName(path)}({row.Index + 1})";
}
