using Engine.Animation;
using Engine.Figures;
using Engine.Hosting;
using Engine.Scenes;

namespace Engine.Assets;

/// <summary>Everything that is authored: files under one folder, found by address or by label.</summary>
/// <remarks>An address is the path below the folder without its last ending. A label is a top folder, whatever its case.</remarks>
public sealed class AssetStore
{
    readonly Dictionary<string, AssetFile> files = [];
    readonly Dictionary<string, List<string>> labels = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<Type, Func<AssetFile, object>> loaders = [];
    readonly Dictionary<(Type, string), object?> loaded = [];
    readonly Dictionary<(Type, string), Task<object>> readAhead = [];

    /// <summary>Lists what a folder holds. Files are read when they are asked for.</summary>
    public AssetStore(string contentFolder)
    {
        foreach (var file in AssetFile.AllIn(contentFolder))
        {
            if (!files.TryAdd(file.Address, file))
                throw new ContentException($"{files[file.Address].Place} and {file.Place} have the same address '{file.Address}'; rename one of them");
            if (!labels.TryGetValue(file.Label, out var addresses))
                labels[file.Label] = addresses = [];
            addresses.Add(file.Address);
        }
        Register(file => new TextAsset(file.ReadBytes()));
        Register(file => new Prefab(file, this));
        Register(file => new FigureRecipe(file, this));
        Register(file => new MoveSet(file));
    }

    /// <summary>The folder of authored files that came with the program.</summary>
    public static string FindContent()
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "content");
        return Directory.Exists(folder) ? folder : throw new StartFailedException($"The game's files are missing: there is no folder '{folder}'.");
    }

    /// <summary>Teaches the store a kind of asset: how it is made of its file.</summary>
    public void Register<T>(Func<AssetFile, T> loader) where T : class => loaders[typeof(T)] = loader;

    /// <summary>Whether there is a file at an address.</summary>
    public bool Exists(string address) => files.ContainsKey(address);

    /// <summary>All addresses under a label, in the order of their paths. An unknown label has none.</summary>
    public IReadOnlyList<string> Addresses(string label) => labels.TryGetValue(label, out var addresses) ? addresses : [];

    /// <summary>Has other threads make all assets of a kind under a label, before anybody asks for them. Their loader may use nothing but the file.</summary>
    public void ReadAhead<T>(string label) where T : class
    {
        var loader = loaders[typeof(T)];
        foreach (var address in Addresses(label))
            readAhead.TryAdd((typeof(T), address), Task.Run(() => loader(files[address])));
    }

    /// <summary>The asset at an address. It is made once; asking again gives the same one.</summary>
    public T Load<T>(string address) where T : class => (T)Load(typeof(T), address);

    internal bool CanLoad(Type type) => loaders.ContainsKey(type);

    /// <summary>Why an asset can't be loaded, or nothing.</summary>
    internal string? WhyNot(Type type, string address)
    {
        if (!files.ContainsKey(address))
            return $"'{address}' is no asset{Suggestion.For(address, files.Keys)}";
        return loaded.TryGetValue((type, address), out var asset) && asset == null ? $"'{address}' contains itself" : null;
    }

    internal object Load(Type type, string address)
    {
        if (WhyNot(type, address) is { } reason)
            throw new ContentException(reason);
        if (loaded.TryGetValue((type, address), out var known))
            return known!;
        if (!loaders.TryGetValue(type, out var loader))
            throw new InvalidOperationException($"No loader for {type.Name} is registered, so '{address}' can't be loaded as one");

        loaded[(type, address)] = null; // marks it as being made
        try
        {
            return loaded[(type, address)] = readAhead.Remove((type, address), out var asset) ? asset.GetAwaiter().GetResult() : loader(files[address]);
        }
        catch
        {
            loaded.Remove((type, address));
            throw;
        }
    }
}
