using System.Diagnostics.CodeAnalysis;
using Engine.Assets;
using Engine.Tasks;
using Velmora.Diagnostics;

namespace Velmora.Collections;

/// <summary>The assets of one kind under one or more labels.</summary>
public sealed class AddressableCache<T>(AssetStore assets) : IEnumerableCache<T> where T : class
{
    readonly OrderedDictionary<string, T?> cache = [];

    /// <summary>Takes in every asset under a label: loads it now, or on demand at its first use.</summary>
    public async Task Preload(string label, bool loadOnDemand)
    {
        using var timer = DebugTimer.Create("addressable_cache", label);
        foreach (var path in assets.Addresses(label))
            cache.Add(path, loadOnDemand ? null : assets.Load<T>(path));
        await Wait.NextFrame();
    }

    /// <summary>Finds the asset under a path.</summary>
    public bool TryGet(string path, [NotNullWhen(true)] out T? asset)
    {
        if (cache.TryGetValue(path, out asset) && asset == null)
            cache[path] = asset = assets.Load<T>(path);
        return asset != null;
    }

    /// <inheritdoc/>
    public T Get(string path) => TryGet(path, out var asset) ? asset : throw new InvalidOperationException($"Asset '{path}' not preloaded");

    /// <inheritdoc/>
    public IEnumerable<string> EnumeratePaths() => cache.Keys;

    /// <summary>The paths of the assets that are loaded.</summary>
    public IEnumerable<string> EnumerateCachedPaths() => cache.Where(entry => entry.Value != null).Select(entry => entry.Key);
}
