using System.Drawing;
using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Velmora.TiledWorldGenerator;

/// <summary>Nothing in this game uses it. Puts the things of a chunk into the world where they are needed, and uses those again that are needed no more.</summary>
public sealed class GeneratorCulling : Component
{
    // Things may be moved in front of the camera while they are drawn, so they must count as seen a little beyond their edges.
    const float BoundsReach = 1.4f;

    static readonly HashSet<MeshData> MeshesWithExtendedBounds = [];

    readonly Dictionary<Prefab, Queue<SceneObject>> idle = [];
    SceneObject?[] grid = [];
    Rectangle currentBounds;

    /// <summary>Whose chunk is shown. It begins at this object's place; a cell is as large as the object's scale.</summary>
    public Generator Generator { get; set; } = null!;

    Chunk Chunk => Generator.Chunk;

    /// <summary>Shows the cells of a box in the world, and no others.</summary>
    public void Generate(Vector3 min, Vector3 max)
    {
        var (left, right) = Cells(min.X, max.X, Transform.Position.X, Transform.Scale.X);
        var (near, far) = Cells(min.Z, max.Z, Transform.Position.Z, Transform.Scale.Z);
        Generate(Rectangle.FromLTRB(left, near, right, far));
    }

    /// <summary>Shows the cells of a rectangle, and no others. What is left over stays where it is until it is needed again.</summary>
    public void Generate(Rectangle bounds)
    {
        if (grid.Length == 0)
            grid = new SceneObject[Chunk.Size * Chunk.Size];
        // A rectangle may be drawn from any of its corners.
        bounds = Rectangle.FromLTRB(
            Math.Min(bounds.Left, bounds.Right), Math.Min(bounds.Top, bounds.Bottom), Math.Max(bounds.Left, bounds.Right), Math.Max(bounds.Top, bounds.Bottom));
        for (var x = currentBounds.Left; x < currentBounds.Right; x++)
            for (var y = currentBounds.Top; y < currentBounds.Bottom; y++)
                if (Chunk.Contains(x, y) && !bounds.Contains(x, y))
                    Release(x, y);
        currentBounds = bounds;
        for (var y = bounds.Top; y < bounds.Bottom; y++)
            for (var x = bounds.Left; x < bounds.Right; x++)
                if (Chunk.Contains(x, y))
                    Place(x, y);
    }

    /// <summary>What was placed in a cell.</summary>
    public SceneObject? GetCellObject(int x, int y) => grid[x + y * Chunk.Size];

    /// <summary>Puts something else into a cell.</summary>
    public void SetCellObject(int x, int y, SceneObject? v) => grid[x + y * Chunk.Size] = v;

    (int First, int End) Cells(float min, float max, float start, float length) => (
        (int)MathF.Floor((MathF.Max(min, start) - start) / length),
        (int)MathF.Ceiling((MathF.Min(max, start + length * Chunk.Size) - start) / length));

    void Release(int x, int y)
    {
        if (GetCellObject(x, y) is { } placed && Chunk.GetNodeAtPosition(x, y).Prefab is { } prefab)
            IdleOf(prefab).Enqueue(placed);
        SetCellObject(x, y, null);
    }

    void Place(int x, int y)
    {
        ref readonly var node = ref Chunk.GetNodeAtPosition(x, y);
        if (node.Prefab == null || GetCellObject(x, y) != null)
            return;
        var (start, scale) = (Transform.Position, Transform.Scale);
        var position = new Vector3(Round(start.X + (x + 0.5f) * scale.X), Round(start.Y), Round(start.Z + (y + 0.5f) * scale.Z));
        var rotation = Transform.Rotation * node.Rotation;
        if (IdleOf(node.Prefab).TryDequeue(out var placed))
            placed.Transform.Place(position, rotation);
        else
        {
            placed = node.Prefab.Instantiate(position, rotation, Object);
            ExtendBounds(placed);
        }
        SetCellObject(x, y, placed);
    }

    static void ExtendBounds(SceneObject placed)
    {
        if (placed.TryGet<Mesh>(out var mesh) && MeshesWithExtendedBounds.Add(mesh.Data))
            mesh.Data.ExtendBounds(BoundsReach);
        foreach (var child in placed.Children)
            ExtendBounds(child);
    }

    Queue<SceneObject> IdleOf(Prefab prefab)
    {
        if (!idle.TryGetValue(prefab, out var objects))
            idle[prefab] = objects = [];
        return objects;
    }

    // To tenths, so that neighbours meet exactly.
    static float Round(float value) => MathF.Round(value * 10) / 10;
}
