using Engine.Physics;

namespace Engine.Navigation;

/// <summary>The walkable ground of a surface at the time when it was built: finds open places and the shortest ways between them.</summary>
public sealed class NavigationMesh
{
    // A path that ends this near to its goal has reached it. A goal on a roof is out of reach.
    const float Arrival = 0.1f;
    const float ArrivalHeight = 1;

    readonly Vector2 first;
    readonly Vector2 last;
    readonly float ground;
    readonly float highestStep;
    readonly RoundedBox[] steps;
    readonly CornerGraph graph;
    readonly RegionMap regions;
    readonly List<Vector2> bends = [];

    internal NavigationMesh(NavigationSurface surface)
    {
        var centre = surface.Transform.Position;
        ground = centre.Y;
        first = new Vector2(centre.X, centre.Z) - surface.Size / 2;
        last = first + surface.Size;

        // What stands on a floor is as high as it rises above that.
        steps = [.. surface.Object.Tree!.Track<Floor>().Select(static floor => floor.Body)];
        highestStep = HighestOf(steps);
        var kerbs = new List<RoundedBox>();
        var footprints = new List<Footprint>();
        foreach (var collider in surface.Object.Tree.Track<Collider>())
        {
            if (!surface.Obstacles.Contains(collider.Object.Layer) || collider.Object.TryGet<Floor>(out _))
                continue;
            var body = collider.Body;
            var away = Vector3.Abs(body.Centre - centre) - body.Extents - new Vector3(surface.AgentRadius);
            if (away.X > surface.Size.X / 2 || away.Z > surface.Size.Y / 2)
                continue;
            var floor = OnGround(body.Centre).Y;
            var top = body.Centre.Y + body.Extents.Y - floor;
            var bottom = body.Centre.Y - body.Extents.Y - floor;
            if (top > surface.StepHeight && bottom < surface.AgentHeight)
                footprints.Add(new Footprint(body, surface.AgentRadius));
            else if (top > 0 && top <= surface.StepHeight)
                kerbs.Add(body);
        }
        steps = [.. steps, .. kerbs];
        highestStep = HighestOf(steps);

        var obstacles = new ObstacleMap(first, surface.Size, footprints);
        var corners = new List<Corner>();
        foreach (var footprint in footprints)
            for (var number = 0; number < 8; number++)
                if (footprint.Corner(number) is var corner && Vector2.Clamp(corner.Position, first, last) == corner.Position && obstacles.IsOpen(corner.Position))
                    corners.Add(corner);
        graph = new CornerGraph(obstacles, [.. corners]);
        regions = new RegionMap(first, surface.Size, obstacles, graph);
    }

    /// <summary>Finds the nearest point where a walker can stand.</summary>
    public bool Sample(Vector3 point, float maxDistance, out Vector3 nearest)
    {
        var found = regions.TryFindNearest(Inside(point), 0, out var place, out _);
        nearest = OnGround(place);
        return found && Vector3.Distance(point, nearest) <= maxDistance;
    }

    /// <summary>Finds the shortest path from the nearest open place to the goal, or as near to it as one can get. True if it reaches the goal.</summary>
    public bool FindPath(Vector3 from, Vector3 to, NavigationPath path)
    {
        path.Clear();
        if (!regions.TryFindNearest(Inside(from), 0, out var start, out var region)
            || !regions.TryFindNearest(Inside(to), region, out var end, out _))
            return false;
        bends.Clear();
        if (!graph.Find(start, end, bends))
            return false;
        path.Add(OnGround(start));
        foreach (var bend in bends)
            path.Add(OnGround(bend));
        path.Add(OnGround(end));
        var missing = Vector3.Abs(to - path.Corners[^1]);
        return path.IsComplete = missing.Y <= ArrivalHeight && new Vector2(missing.X, missing.Z).Length() <= Arrival;
    }

    /// <summary>The point of the ground above or below a point, on top of a kerb where there is one.</summary>
    internal Vector3 OnGround(Vector3 point) => OnGround(new Vector2(point.X, point.Z));

    float HighestOf(RoundedBox[] bodies) => bodies.Select(body => body.Centre.Y + body.Extents.Y - ground).Append(0).Max();

    Vector2 Inside(Vector3 point) => Vector2.Clamp(new Vector2(point.X, point.Z), first, last);

    Vector3 OnGround(Vector2 place)
    {
        var above = new Vector3(place.X, ground + highestStep + 1, place.Y);
        var fall = highestStep + 1;
        foreach (var step in steps)
            if (step.Meets(above, -Vector3.UnitY, 0, fall, out var distance, out _))
                fall = distance;
        return above with { Y = above.Y - fall };
    }
}
