using System.Numerics;
using Engine.Scenes;

namespace Velmora.TiledWorldGenerator;

/// <summary>A square of cells, row by row.</summary>
public sealed class Chunk(int size, GridNode[] grid)
{
    /// <summary>Cells along a side.</summary>
    public int Size => size;

    /// <summary>The cell at a place in the square.</summary>
    public ref readonly GridNode GetNodeAtPosition(int x, int y) => ref grid[x + y * size];

    /// <summary>What was painted at a place; nothing outside the square.</summary>
    public Brush? GetBrushAtPosition(int x, int y) => Contains(x, y) ? GetNodeAtPosition(x, y).Brush : null;

    internal bool Contains(int x, int y) => x >= 0 && x < size && y >= 0 && y < size;
}

/// <summary>A cell: what was painted there, and what stands there.</summary>
public readonly record struct GridNode(Brush? Brush, Prefab? Prefab, Quaternion Rotation);
