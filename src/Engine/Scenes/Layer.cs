namespace Engine.Scenes;

/// <summary>A named kind of scene objects. The game defines its layers once; rays and cameras choose by them.</summary>
public readonly record struct Layer
{
    static readonly List<string> Names = ["Default"];

    readonly int index;

    Layer(int index) => this.index = index;

    /// <summary>The layer of objects that name none.</summary>
    public static Layer Default => default;

    /// <summary>All layer names defined so far.</summary>
    public static IReadOnlyList<string> Defined => Names;

    /// <summary>The name that scenes use.</summary>
    public string Name => Names[index];

    /// <summary>The set that holds this layer only.</summary>
    public LayerMask Mask => new(1u << index);

    /// <summary>The layer of this name; it is added if it is new.</summary>
    public static Layer Define(string name)
    {
        if (TryFind(name, out var layer))
            return layer;
        if (Names.Count == 32)
            throw new InvalidOperationException($"Layer '{name}' is one too many: there is room for 32");
        Names.Add(name);
        return new Layer(Names.Count - 1);
    }

    /// <summary>Finds a layer that was defined before.</summary>
    public static bool TryFind(string name, out Layer layer)
    {
        var index = Names.IndexOf(name);
        layer = new Layer(Math.Max(index, 0));
        return index >= 0;
    }
}
