namespace Engine.Canvas.Art;

/// <summary>Fonts that the player's system may have. They help out where the game's own fonts are missing or lack a letter.</summary>
static class SystemFonts
{
    // The beginnings of file names, best first.
    static readonly string[] Known =
    [
        "NotoSans-Bold.", "NotoSans[", "NotoSans-VF.", "segoeuib.", "HelveticaNeue.", "DejaVuSans-Bold.", "LiberationSans-Bold.", "arialbd.", "Arial Bold.", "Ubuntu-B.", "Cantarell-Bold.",
        "NotoSansCJK-Bold.", "NotoSansCJK", "NotoSansJP", "NotoSansKR", "YuGothB.", "msgothic.", "malgunbd.", "AppleSDGothicNeo.", "ヒラギノ角ゴシック W6.", "NanumGothicBold.", "NanumGothic", "UnDotumBold.",
        "ipagp.", "DroidSansFallbackFull.",
    ];

    static readonly Lazy<string[]> Found = new(Search);

    public static IReadOnlyList<string> Files => Found.Value;

    static string[] Search()
    {
        string[] folders =
        [
            Environment.GetFolderPath(Environment.SpecialFolder.Fonts), "/usr/share/fonts", "/usr/local/share/fonts", "/System/Library/Fonts", "/Library/Fonts",
        ];
        var options = new EnumerationOptions { RecurseSubdirectories = true };
        var files = folders.Where(Directory.Exists).SelectMany(folder => Directory.EnumerateFiles(folder, "*", options)).ToList();
        return [.. Known.Select(name => files.Find(file => Path.GetFileName(file).StartsWith(name, StringComparison.OrdinalIgnoreCase))).OfType<string>()];
    }
}
