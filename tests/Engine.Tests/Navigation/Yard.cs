/*
 * Sets up a scene with physics and a navigation surface, and fills it with boxes or random things
 * for the navigation tests. HasRoom asks the physics directly whether a walker fits at a place.
 * MeasureWays builds on it to search a grid of cells for the shortest ways, so that paths of the
 * mesh can be checked by means that share nothing with the mesh.
 */
using System.Numerics;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;

namespace Engine.Tests.Navigation;

/// <summary>A level yard of 20 x 20 metres with things in it.</summary>
sealed class Yard
{
    public const float AgentRadius = 0.4f;
    const float Size = 20;
    const float Cell = 0.125f;
    /// <summary>
    /// 20 / 0.125 = 160 cells along a side, 25600 in all.
    /// </summary>
    const int Cells = (int)(Size / Cell);

    readonly PhysicsWorld physics;
    /// <summary>
    /// One place is enough, as only none or some matters.
    /// </summary>
    readonly Collider[] touched = new Collider[1];

    public Yard()
    {
        physics = new PhysicsWorld(Tree);
        Surface = new SceneObject("Ground", Tree.Root).Add(new NavigationSurface { Size = new Vector2(Size), AgentRadius = AgentRadius });
    }

    public SceneTree Tree { get; } = new();

    public NavigationSurface Surface { get; }

    public Collider AddBox(Vector3 position, Vector3 size, float degrees = 0) => Add(new Collider { Size = size }, position, degrees);

    public void AddRandomThings(Random random, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var position = new Vector3(random.NextSingle() * 20 - 10, 0.5f, random.NextSingle() * 20 - 10);
            // Of four things one is a sphere, one a capsule and two are boxes, each with its
            // middle at the height where HasRoom looks.
            var thing = (i % 4) switch
            {
                0 => new Collider { Shape = ColliderShape.Sphere, Radius = 0.5f + random.NextSingle() },
                1 => new Collider { Shape = ColliderShape.Capsule, Radius = 0.3f },
                _ => new Collider { Size = new Vector3(0.5f + random.NextSingle() * 4, 1, 0.5f + random.NextSingle()) },
            };
            Add(thing, position, random.NextSingle() * 360);
        }
    }

    /// <summary>Whether a walker that is a little slimmer or broader than the others has room.</summary>
    public bool HasRoom(Vector3 place, float extraRadius = 0) =>
        physics.OverlapSphere(place with { Y = 0.5f }, AgentRadius + extraRadius, LayerMask.All, touched) == 0;

    /// <summary>The ways from a point for a walker who goes from cell to cell and knows nothing of corners: infinite where there is none.</summary>
    public Func<Vector3, float> MeasureWays(Vector3 from, float extraRadius)
    {
        var room = new bool[Cells * Cells];
        var lengths = new float[Cells * Cells];
        for (var cell = 0; cell < room.Length; cell++)
        {
            room[cell] = HasRoom(Middle(cell), extraRadius);
            lengths[cell] = float.PositiveInfinity;
        }
        var waiting = new PriorityQueue<int, float>();
        // The start counts as reached even if its own cell has no room.
        waiting.Enqueue(CellOf(from), lengths[CellOf(from)] = 0);
        // Dijkstra's search. A cell can wait several times when a shorter way to it turns up; the
        // older entries come out later and improve nothing.
        while (waiting.TryDequeue(out var cell, out var length))
            for (var direction = 0; direction < 9; direction++)
            {
                // Directions 0 to 8 are the cells of a 3 x 3 block: the remainder gives the step
                // in x, the quotient the step in z. Number 4 stays in place and is never shorter.
                var (x, z) = (cell % Cells + direction % 3 - 1, cell / Cells + direction / 3 - 1);
                if (x is < 0 or >= Cells || z is < 0 or >= Cells || !room[z * Cells + x])
                    continue;
                // 0.125 m straight on, about 0.177 across a corner.
                var next = length + Vector3.Distance(Middle(cell), Middle(z * Cells + x));
                if (next < lengths[z * Cells + x])
                    waiting.Enqueue(z * Cells + x, lengths[z * Cells + x] = next);
            }
        // Only looks up what was measured, so things added later have no influence.
        return to => lengths[CellOf(to)];
    }

    /// <summary>
    /// Row times 160 plus column: the middle of the yard gives 80 * 160 + 80 = 12880. Points must
    /// lie below 10 in x and z, or they land in another row or outside the grid.
    /// </summary>
    static int CellOf(Vector3 point) => (int)((point.Z + Size / 2) / Cell) * Cells + (int)((point.X + Size / 2) / Cell);

    static Vector3 Middle(int cell) => new((cell % Cells + 0.5f) * Cell - Size / 2, 0, (cell / Cells + 0.5f) * Cell - Size / 2);

    Collider Add(Collider collider, Vector3 position, float degrees)
    {
        var item = new SceneObject("Thing", Tree.Root);
        // Placed before the collider is added, so the collider starts out where it belongs.
        item.Transform.Place(position, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees)));
        return item.Add(collider);
    }
}
