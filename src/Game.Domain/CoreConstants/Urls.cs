using Engine.Assets;

namespace Game.Domain;

public static partial class CoreConstants
{
    /// <summary>Pages that open outside of the game. They come with it, so they can be read without a network.</summary>
    public static class Urls
    {
        public static readonly string TermsOfUse = PageOf("Terms of Use");
        public static readonly string Policy = PageOf("Privacy Policy");

        static string PageOf(string title) => new Uri(Path.Combine(AssetStore.FindContent(), "pages", $"{title}.html")).AbsoluteUri;
    }
}
