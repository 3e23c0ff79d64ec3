using Engine.Assets;
using Engine.Hosting;
using Engine.Scenes;
using Velmora.Collections;

namespace Velmora;

/// <summary>The prefabs of the game by path.</summary>
/// <remarks>One with a fault shows nothing. The log names each fault once, however many prefabs it spoils and however often they are asked for.</remarks>
public sealed class PrefabCache(ICache<Prefab> source)
{
    readonly Dictionary<string, Prefab> spoilt = [];
    readonly HashSet<string> faults = [];

    /// <summary>The prefab under a path. An unknown path is an error.</summary>
    public Prefab Get(string path)
    {
        if (spoilt.TryGetValue(path, out var empty))
            return empty;
        try
        {
            return source.Get(path);
        }
        catch (ContentException exception)
        {
            if (faults.Add(exception.Message))
                Log.Error($"{exception.Message} (so '{path}' shows nothing)");
            return spoilt[path] = Prefab.Empty(path);
        }
    }
}
