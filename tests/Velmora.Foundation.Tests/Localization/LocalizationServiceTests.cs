/*
 * Tests the static LocalizationService: the choice of language, the fallback for missing texts,
 * replaced keys, and the texts and numbers that players see. Start loads two small pages and
 * configures the service under a given LC_ALL, much like a launch of the game; the constructor
 * does so for a German machine. Repeated starts share the application's preferences. The service
 * and the environment variable belong to the whole process, so Dispose clears the one and restores
 * the other.
 */
using Engine.Reactive;
using Engine.ViewBinding;
using Velmora.Collections;
using Velmora.Localization;
using Velmora.Numerics;
using Velmora.Purchasing;

namespace Velmora.Foundation.Tests.Localization;

public sealed class LocalizationServiceTests : IDisposable
{
    readonly string? systemLanguage = Environment.GetEnvironmentVariable("LC_ALL");
    /// <summary>
    /// The pages hold several forms that must be read alike: indented and plain rows, one text for
    /// two languages, a text with a colon of its own, and both kinds of line break. SECRET has a
    /// German text only.
    /// </summary>
    readonly TestApplication app = new(
        ("Localizations/Kit.txt", """
            # Labels of buttons
            PLAY
              EN: Play
              DE: Los: jetzt
              FR: Jouer

            BOSS
              EN DE: Boss
            """),
        ("Localizations/Map.txt", "HOME\r\nEN: Home\r\nDE: Zuhause\r\nSECRET\r\nDE: Geheim\r\n"));

    public LocalizationServiceTests() => Start("de_AT.UTF-8");

    public void Dispose()
    {
        LocalizationService.Clear();
        Environment.SetEnvironmentVariable("LC_ALL", systemLanguage);
        app.Dispose();
    }

    /// <summary>
    /// French has no BOSS and Italian is not offered at all, so both show English there. SECRET has
    /// no English text either and falls through to its key, except in German.
    /// </summary>
    [Theory]
    [InlineData("DE", "Los: jetzt", "Boss", "Zuhause", "Geheim")]
    [InlineData("EN", "Play", "Boss", "Home", "SECRET")]
    [InlineData("FR", "Jouer", "Boss", "Home", "SECRET")]
    [InlineData("IT", "Play", "Boss", "Home", "SECRET")]
    [InlineData("KEY", "PLAY", "BOSS", "HOME", "SECRET")]
    public void A_missing_text_is_shown_in_English_or_as_its_key(string lang, string play, string boss, string home, string secret)
    {
        LocalizationService.SelectedLang = lang;
        Assert.Equal([play, boss, home, secret], new[] { "PLAY", "BOSS", "HOME", "SECRET" }.Select(key => LocalizationService.Localize(key)));
    }

    [Fact]
    public void A_mistyped_key_is_shown_and_reported()
    {
        Assert.Equal("PLAI", LocalizationService.Localize("PLAI"));
        Assert.Contains("Localization key 'PLAI' not exists", app.Errors);
    }

    [Fact]
    public void The_first_start_speaks_the_language_of_the_machine_and_later_ones_that_of_the_player()
    {
        Assert.Equal("DE", LocalizationService.SelectedLang);
        // The player has chosen nothing yet, but the first start has already settled the language,
        // so a Korean machine no longer changes it.
        Start("ko_KR.UTF-8");
        Assert.Equal("DE", LocalizationService.SelectedLang);
        LocalizationService.SelectedLang = "FR";
        Start("ko_KR.UTF-8");
        Assert.Equal("FR", LocalizationService.SelectedLang);
    }

    /// <summary>
    /// What stands before the underscore or hyphen decides: es-MX gives ES. Italian is not offered,
    /// so it gets EN, as do C and an empty name.
    /// </summary>
    [Theory]
    [InlineData("ko_KR.UTF-8", "KO")]
    [InlineData("es-MX", "ES")]
    [InlineData("ru", "RU")]
    [InlineData("it_IT", "EN")]
    [InlineData("C.UTF-8", "EN")]
    [InlineData("", "EN")]
    public void A_machine_without_a_known_language_gets_English(string system, string code) =>
        Assert.Equal(code, LocalizationService.GetCodeBySystemLanguage(system));

    [Fact]
    public void A_shown_text_follows_the_language_and_costs_no_memory()
    {
        using var key = TextBuilder.Take();
        key.Append("PLAY");
        // The label is read again after the switch without being rebuilt, so Localize has to count
        // as something the computed value depends on.
        var label = new Computed<string>(app.Lifetime, () => ViewText.Localize!(key));
        Assert.Equal("Los: jetzt", label.Value);
        LocalizationService.SelectedLang = "FR";
        Assert.Equal("Jouer", label.Value);

        // This first call takes allocations that happen just once out of the count; the hundred
        // after it must add none.
        Show();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            Show();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void Show()
        {
            using var text = TextBuilder.TakeForPlayers();
            text.Append(ViewText.Localize!(key));
            BigString.AppendTo(text, 4.93e6);
            // Matching a pattern allocates nothing, as the measurement around it demands.
            Assert.True(text.Written is "Jouer4,93M");
        }
    }

    [Theory]
    [InlineData("EN", "12.5 4.93M $4.99 $5")]
    [InlineData("DE", "12,5 4,93M 4,99\u00A0$ 5\u00A0$")]
    [InlineData("ES", "12,5 4,93M 4,99\u00A0$ 5\u00A0$")]
    [InlineData("FR", "12,5 4,93M 4,99\u00A0$ 5\u00A0$")]
    [InlineData("JA", "12.5 4.93M $4.99 $5")]
    [InlineData("KO", "12.5 4.93M $4.99 $5")]
    [InlineData("RU", "12,5 4,93M 4,99\u00A0$ 5\u00A0$")]
    public void Shown_numbers_follow_the_language_and_saved_ones_do_not(string lang, string written)
    {
        var (cheap, dear) = (new PurchaseDef { priceUsdCents = 499 }, new PurchaseDef { priceUsdCents = 500 });
        var label = new Computed<string>(app.Lifetime, () => $"{BigString.ToString(12.5)} {BigString.ToString(4.93e6)} {cheap.PriceText} {dear.PriceText}");
        // The right side is evaluated before the assignment, so each pass reads the label in the
        // language set earlier and then switches. Text kept from another language would therefore
        // show in the check below.
        foreach (var other in LocalizationService.LanguageCodes)
            (LocalizationService.SelectedLang, _) = (other, label.Value);

        LocalizationService.SelectedLang = lang;
        Assert.Equal(written, label.Value);
        Assert.Equal("12.5", ((BigDouble)12.5).ToString());
    }

    [Fact]
    public void The_last_replacement_of_a_key_counts()
    {
        for (var i = 0; i < 20; i++)
            LocalizationService.AddKeyReplacement($"OLD_{i}", "PLAY");
        // A second replacement of the same key wins although it is reported as an error: OLD_19
        // now leads to HOME, while OLD_0 still leads to PLAY.
        LocalizationService.AddKeyReplacement("OLD_19", "HOME");
        Assert.Equal(["Los: jetzt", "Zuhause"], new[] { "OLD_0", "OLD_19" }.Select(key => LocalizationService.Localize(key)));
        Assert.Contains("Localization key replacement for OLD_19 already exist", app.Errors);
    }

    [Fact]
    public void Only_a_debug_build_offers_the_keys()
    {
        Assert.Equal(["EN", "DE", "ES", "FR", "JA", "KO", "RU"], LocalizationService.Languages);
        Start("en", offerKeyLanguage: true);
        Assert.Equal("KEY", LocalizationService.Languages[^1]);
    }

    /// <summary>
    /// The order matters: LC_ALL is set before Configure picks a language, and Finish completes the
    /// preload before the service gets the pages, which are not loaded on demand.
    /// </summary>
    void Start(string language, bool offerKeyLanguage = false)
    {
        Environment.SetEnvironmentVariable("LC_ALL", language);
        app.Host.Assets.Register(file => new LocalizationPage(file));
        var pages = new AddressableCache<LocalizationPage>(app.Host.Assets);
        app.Finish(pages.Preload("Localizations", loadOnDemand: false));
        LocalizationService.Configure(pages, app.Host.Preferences, offerKeyLanguage);
    }
}
