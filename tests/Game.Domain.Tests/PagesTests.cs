/*
 * Reads the terms and privacy pages from disk and checks that each one declares the selected
 * language. The addresses depend on LocalizationService.SelectedLang, which is static, so each
 * test sets it before it asks for an address and Dispose clears it.
 */
using Velmora.Localization;

namespace Game.Domain.Tests;

[Trait("Checks", "Content")]
public sealed class PagesTests : IDisposable
{
    public void Dispose() => LocalizationService.Clear();

    [Fact]
    public void Terms_and_privacy_policy_open_in_the_language_of_the_player()
    {
        var faults = new List<string>();
        foreach (var language in LocalizationService.LanguageCodes)
        {
            LocalizationService.SelectedLang = language;
            // The addresses are asked for again after each switch of language, so they must not be
            // kept outside the loop.
            foreach (var address in new[] { CoreConstants.Urls.TermsOfUse, CoreConstants.Urls.Policy })
                if (!Read(address).Contains($"<html lang=\"{language.ToLowerInvariant()}\">"))
                    faults.Add($"content/pages/{language}: '{Path.GetFileName(new Uri(address).LocalPath)}' is missing or in another language");
        }
        Faults.AssertNone(faults);
    }

    [Fact]
    public void Whoever_plays_in_a_language_without_these_pages_reads_them_in_English()
    {
        LocalizationService.SelectedLang = LocalizationService.KeyLanguage;
        Assert.Contains("<h1>Terms of Use</h1>", Read(CoreConstants.Urls.TermsOfUse));
    }

    /// <summary>
    /// LocalPath turns the address into a path on disk, so this works for file addresses only.
    /// </summary>
    static string Read(string address) => File.ReadAllText(new Uri(address).LocalPath);
}
