using Engine.Assets;
using Velmora.Localization;

namespace Game.Domain;

public static partial class CoreConstants
{
    /// <summary>Pages that open outside of the game. They come with it, so they can be read without a network.</summary>
    public static class Urls
    {
        public static string TermsOfUse => PageOf("Terms of Use");
        public static string Policy => PageOf("Privacy Policy");

        // In the player's language, else in English.
        static string PageOf(string title)
        {
            var pages = Path.Combine(AssetStore.FindContent(), "pages");
            var page = Path.Combine(pages, LocalizationService.CurrentLanguage, $"{title}.html");
            return new Uri(File.Exists(page) ? page : Path.Combine(pages, "EN", $"{title}.html")).AbsoluteUri;
        }
    }
}
