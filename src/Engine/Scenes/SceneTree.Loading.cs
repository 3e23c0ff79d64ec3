using Engine.Assets;

namespace Engine.Scenes;

public sealed partial class SceneTree
{
    readonly List<SceneObject> scenes = [];

    /// <summary>The scene that was loaded alone, or none. Whatever is made for the game of the moment hangs on it.</summary>
    public SceneObject? ActiveScene => scenes.Find(scene => !scene.IsDestroyed);

    /// <summary>Loads a scene and hangs it on the root under its own name. Destroying that object unloads it.</summary>
    /// <remarks>Unless it is added, the scenes before it end first. What hangs on the root and is no scene outlives them.</remarks>
    public SceneObject Load(AssetStore assets, string address, bool add = false)
    {
        if (!assets.Exists(address))
            throw new InvalidOperationException($"Failed to load scene '{address}'");
        var scene = assets.Load<Prefab>(address);
        if (!add)
            foreach (var ending in scenes)
                ending.Destroy();
        scenes.RemoveAll(ended => ended.IsDestroyed);
        var loaded = scene.Instantiate();
        scenes.Add(loaded);
        loaded.SetParent(Root, keepWorldPlace: false);
        return loaded;
    }

    /// <summary>The scene of which an object is part, or the root for what belongs to none.</summary>
    internal SceneObject SceneOf(SceneObject part)
    {
        var top = part;
        while (top.Parent is { } above && above != Root)
            top = above;
        return scenes.Contains(top) ? top : Root;
    }
}
