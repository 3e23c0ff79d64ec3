using Engine.Assets;
using Engine.Scenes.Documents;

namespace Engine.Scenes;

/// <summary>A tree of objects as a scene or prefab document describes it, ready to be made many times.</summary>
public sealed class Prefab
{
    static int count;

    readonly ObjectBlueprint root;

    internal Prefab(AssetFile file, AssetStore assets)
    {
        Address = file.Address;
        root = new DocumentCompiler(file, assets).Compile();
    }

    Prefab(string address) => (Address, root) = (address, new ObjectBlueprint(address));

    /// <summary>Where the document lies.</summary>
    public string Address { get; }

    /// <summary>A number that no other prefab has while the program runs.</summary>
    public int Id { get; } = ++count;

    internal ObjectBlueprint Root => root;

    /// <summary>One bare object, to stand where a document can't be read.</summary>
    public static Prefab Empty(string address) => new(address);

    /// <summary>Makes the objects at their authored place below a parent. They wake together, when all of them are complete.</summary>
    public SceneObject Instantiate(SceneObject? parent = null)
    {
        var made = root.Make();
        made.SetParent(parent, keepWorldPlace: false);
        return made;
    }

    /// <summary>Makes the objects at a place and turn of the world.</summary>
    public SceneObject Instantiate(Vector3 position, Quaternion rotation, SceneObject? parent = null)
    {
        var made = root.Make();
        made.Transform.Place(position, rotation);
        made.SetParent(parent);
        return made;
    }
}
