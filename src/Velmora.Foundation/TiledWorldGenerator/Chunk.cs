using System.Numerics;
using Engine.Scenes;

namespace Velmora.TiledWorldGenerator;

/// <summary>Nothing in this game uses it. A square of cells, painted in letters. Rules choose what stands in a cell, unless its tile says so itself.</summary>
// <Chunk rows="wwg, wgg, ggg">
//   <Tile sign="w" brush="wall #777777"/> <Tile sign="g" brush="grass" prefabOverride="prefabs/Tiles/Grass.prefab"/>
//   <RuleSet brush="wall"><Node prefab="prefabs/Tiles/Corner.prefab"><Preset priority="1" xoo1="_" .../></Node></RuleSet>
// </Chunk>
public sealed class Chunk
{
    GridNode[]? grid;

    /// <summary>The letters, from the lowest coordinates on. There are as many rows as letters in a row.</summary>
    public string[] Rows { get; set; } = [];

    /// <summary>What the letters mean.</summary>
    public List<Tile> Tiles { get; set; } = [];

    /// <summary>What stands on which ground.</summary>
    public List<RuleSet> RuleSets { get; set; } = [];

    /// <summary>Stands where no rule fits.</summary>
    public Prefab? MissingPrefab { get; set; }

    /// <summary>Chooses among things that fit equally well.</summary>
    public int RandomGeneratorSeed { get; set; } = 856434;

    /// <summary>Cells along a side.</summary>
    public int Size => Rows.Length;

    /// <summary>The cell at a place in the square.</summary>
    public ref readonly GridNode GetNodeAtPosition(int x, int y) => ref (grid ?? Build())[x + y * Size];

    /// <summary>What was painted at a place; nothing outside the square.</summary>
    public Brush? GetBrushAtPosition(int x, int y) => Contains(x, y) ? GetNodeAtPosition(x, y).Brush : null;

    /// <summary>Lets other things be chosen among those that fit equally well. A chunk that was already read stays as it is.</summary>
    public void ReSeed() => RandomGeneratorSeed = RandomUtils.Source.Next();

    internal bool Contains(int x, int y) => x >= 0 && x < Size && y >= 0 && y < Size;

    // Rules look at all neighbours, so everything is painted before anything is chosen.
    GridNode[] Build()
    {
        grid = [.. Rows.SelectMany(Paint)];
        var random = new Random(RandomGeneratorSeed);
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
                if (grid[x + y * Size] is { Prefab: null, Brush: not null } node)
                    grid[x + y * Size] = Choose(node, x, y, random);
        return grid;
    }

    IEnumerable<GridNode> Paint(string row) => row.Length == Size
        ? row.Select(letter => Tiles.Find(tile => tile.Sign == letter.ToString()) is { } tile
            ? new GridNode(tile.Brush, tile.PrefabOverride, tile.Rotation)
            : throw new FormatException($"The row '{row}' has a letter '{letter}' that no tile explains"))
        : throw new FormatException($"The row '{row}' should have {Size} letters, because there are {Size} rows");

    GridNode Choose(GridNode node, int x, int y, Random random)
    {
        var fitting = RuleSets.Find(set => set.Brush == node.Brush)?.Find(this, x, y) ?? [];
        if (fitting.Count == 0)
            return node with { Prefab = MissingPrefab };
        var (prefab, rotation) = fitting[random.Next(fitting.Count)];
        return node with { Prefab = prefab, Rotation = Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(rotation), 0, 0) };
    }
}

/// <summary>Nothing in this game uses it. What a letter of a chunk means.</summary>
public sealed class Tile
{
    /// <summary>The letter.</summary>
    public string Sign { get; set; } = "";

    /// <summary>The ground.</summary>
    public Brush? Brush { get; set; }

    /// <summary>What stands there whatever the rules say.</summary>
    public Prefab? PrefabOverride { get; set; }

    /// <summary>How that is turned.</summary>
    public Quaternion Rotation { get; set; } = Quaternion.Identity;
}

/// <summary>Nothing in this game uses it. A cell: what was painted there, and what stands there.</summary>
public readonly record struct GridNode(Brush? Brush, Prefab? Prefab, Quaternion Rotation);
