using Engine.Scenes;
using Velmora.Collections;

namespace Velmora;

/// <summary>The prefabs of the game by path.</summary>
public sealed class PrefabCache(ICache<Prefab> source)
{
    /// <summary>The prefab under a path. An unknown path is an error.</summary>
    public Prefab Get(string path) => source.Get(path);
}
