using Engine.Assets;
using Engine.Hosting;

namespace Engine.Canvas.Pictures;

/// <summary>Every picture of the interface by its name.</summary>
/// <remarks>Pictures are written in the files under the label "art". One named "animal/*" stands for every "animal/..." that has none of its own.</remarks>
public sealed class PictureBook
{
    readonly Dictionary<string, Artwork>.AlternateLookup<ReadOnlySpan<char>> pictures;
    readonly Dictionary<string, Artwork>.AlternateLookup<ReadOnlySpan<char>> substitutes;
    readonly Dictionary<string, Artwork>.AlternateLookup<ReadOnlySpan<char>> missing;

    /// <summary>Reads all art. Without the file of ready-made icons, simple ones stand for them.</summary>
    public PictureBook(AssetStore assets, string iconFile)
    {
        assets.Register(file => new ArtFile(file));
        var files = assets.Addresses("art").Select(assets.Load<ArtFile>);
        var read = new ArtReader(File.Exists(iconFile) ? File.ReadAllBytes(iconFile) : null).Read(files);
        pictures = read.GetAlternateLookup<ReadOnlySpan<char>>();
        substitutes = read.Where(picture => picture.Key.EndsWith("/*", StringComparison.Ordinal))
            .ToDictionary(picture => picture.Key[..^1], picture => picture.Value)
            .GetAlternateLookup<ReadOnlySpan<char>>();
        missing = new Dictionary<string, Artwork>().GetAlternateLookup<ReadOnlySpan<char>>();
    }

    /// <summary>The file of ready-made icons that came with the program.</summary>
    public static string IconFile => Path.Combine(AppContext.BaseDirectory, "art", "icons.json");

    /// <summary>The names of all pictures.</summary>
    public IReadOnlyCollection<string> Names => pictures.Dictionary.Keys;

    /// <summary>The picture with a name, or nothing.</summary>
    public Artwork? Find(ReadOnlySpan<char> name)
    {
        if (pictures.TryGetValue(name, out var picture))
            return picture;
        var folder = name[..(name.LastIndexOf('/') + 1)];
        return substitutes.TryGetValue(folder, out var substitute) ? substitute : null;
    }

    /// <summary>The picture with a name.</summary>
    public Artwork Get(string name) => Find(name) ?? throw new ContentException(WhyNot(name));

    /// <summary>The picture with a name, or one that shows that it is missing. The log hears of it once.</summary>
    public Artwork Show(ReadOnlySpan<char> name)
    {
        if (Find(name) is { } picture)
            return picture;
        if (missing.TryGetValue(name, out var known))
            return known;
        var written = name.ToString();
        Log.Warning(WhyNot(written));
        return missing[name] = new MissingPicture(written);
    }

    string WhyNot(string name) => $"there is no picture '{name}'{Suggestion.For(name, Names)}";
}
