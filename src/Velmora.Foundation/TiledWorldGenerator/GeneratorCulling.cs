using System.Drawing;
using System.Numerics;
using Engine.Scenes;

namespace Velmora.TiledWorldGenerator;

/// <summary>Puts the things of a chunk into the world where they are needed, and uses those again that are needed no more.</summary>
public sealed class GeneratorCulling : Component
{
    readonly Dictionary<Prefab, Queue<SceneObject>> idle = [];
    SceneObject?[] grid = [];
    Chunk chunk = null!;
    Rectangle currentBounds;

    /// <summary>What stands where. It begins at the object's place; a cell is as large as the object's scale.</summary>
    public Chunk Chunk
    {
        get => chunk;
        set => (chunk, grid) = (value, new SceneObject[value.Size * value.Size]);
    }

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
        for (var x = currentBounds.Left; x < currentBounds.Right; x++)
            for (var y = currentBounds.Top; y < currentBounds.Bottom; y++)
                if (chunk.Contains(x, y) && !bounds.Contains(x, y))
                    Release(x, y);
        currentBounds = bounds;
        for (var y = bounds.Top; y < bounds.Bottom; y++)
            for (var x = bounds.Left; x < bounds.Right; x++)
                if (chunk.Contains(x, y))
                    Place(x, y);
    }

    (int First, int End) Cells(float min, float max, float start, float length) => (
        (int)MathF.Floor((MathF.Max(min, start) - start) / length),
        (int)MathF.Ceiling((MathF.Min(max, start + length * chunk.Size) - start) / length));

    void Release(int x, int y)
    {
        ref var placed = ref grid[x + y * chunk.Size];
        if (placed != null)
            IdleOf(chunk.GetNodeAtPosition(x, y).Prefab!).Enqueue(placed);
        placed = null;
    }

    void Place(int x, int y)
    {
        ref readonly var node = ref chunk.GetNodeAtPosition(x, y);
        ref var placed = ref grid[x + y * chunk.Size];
        if (placed != null || node.Prefab == null)
            return;
        var (start, scale) = (Transform.Position, Transform.Scale);
        var position = new Vector3(Round(start.X + (x + 0.5f) * scale.X), Round(start.Y), Round(start.Z + (y + 0.5f) * scale.Z));
        var rotation = Transform.Rotation * node.Rotation;
        if (IdleOf(node.Prefab).TryDequeue(out placed))
            placed.Transform.Place(position, rotation);
        else
            placed = node.Prefab.Instantiate(position, rotation, Object);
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
