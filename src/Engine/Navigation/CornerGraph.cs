/*
 * Finds the shortest way between two points by an A* search over the corners of obstacles. The
 * constructor links each pair of corners that a taut path can join in an open straight line. Find
 * adds the two ends for one search, and Trace turns its result into a list of bends. Searches
 * share the queue and the arrays, so only one may run at a time.
 */
namespace Engine.Navigation;

/// <summary>The shortest way round obstacles bends only at their corners. The graph knows which corners see each other; the search adds the two ends.</summary>
sealed class CornerGraph
{
    const int Start = -1;

    readonly ObstacleMap obstacles;
    readonly Corner[] corners;
    readonly Link[][] links;

    readonly PriorityQueue<Step, float> open;
    readonly int[] cameFrom;
    readonly float[] costs;

    public CornerGraph(ObstacleMap obstacles, Corner[] corners)
    {
        this.obstacles = obstacles;
        this.corners = corners;
        open = new(corners.Length);
        cameFrom = new int[corners.Length];
        costs = new float[corners.Length];
        var lists = new List<Link>[corners.Length];
        for (var from = 0; from < corners.Length; from++)
            lists[from] = [];
        for (var from = 0; from < corners.Length; from++)
            for (var to = from + 1; to < corners.Length; to++)
                if (corners[from].Touches(corners[to].Position) && corners[to].Touches(corners[from].Position)
                    && obstacles.IsOpen(corners[from].Position, corners[to].Position))
                {
                    var length = Vector2.Distance(corners[from].Position, corners[to].Position);
                    lists[from].Add(new Link(to, length));
                    lists[to].Add(new Link(from, length));
                }
        links = [.. lists.Select(list => list.ToArray())];
    }

    public ReadOnlySpan<Corner> Corners => corners;

    public ReadOnlySpan<Link> LinksOf(int corner) => links[corner];

    /// <summary>Adds the points between two open ones where the shortest way bends. False if there is no way.</summary>
    public bool Find(Vector2 from, Vector2 to, List<Vector2> bends)
    {
        if (obstacles.IsOpen(from, to))
            return true;

        Array.Fill(costs, float.PositiveInfinity);
        open.Clear();
        // The goal takes the index after the last corner. It has no entry in the arrays, so its
        // steps must be dealt with before any array is read by their corner.
        var goal = corners.Length;
        // These costs are not recorded yet: a corner that the start can't see would otherwise shut
        // out a longer way that really leads to it.
        for (var i = 0; i < corners.Length; i++)
            if (corners[i].Touches(from))
                Offer(i, Start, Vector2.Distance(from, corners[i].Position), to);

        // Whether an end sees a corner is only looked up when the search gets there: most corners never matter.
        while (open.TryDequeue(out var step, out _))
        {
            if (step.Corner == goal)
            {
                // Steps come out by estimated total length, so the first one with an open view of
                // the goal ends the shortest way. A blocked one is dropped and the search goes on.
                if (!obstacles.IsOpen(corners[step.CameFrom].Position, to))
                    continue;
                Trace(step.CameFrom, bends);
                return true;
            }
            if (step.Cost > costs[step.Corner])
                continue; // a shorter way led here
            var corner = corners[step.Corner];
            if (step.CameFrom == Start && !obstacles.IsOpen(from, corner.Position))
                continue;
            costs[step.Corner] = step.Cost;
            cameFrom[step.Corner] = step.CameFrom;
            if (corner.Touches(to))
                open.Enqueue(new Step(goal, step.Corner, 0), step.Cost + Vector2.Distance(corner.Position, to));
            foreach (var link in links[step.Corner])
            {
                var cost = step.Cost + link.Length;
                if (cost >= costs[link.Corner])
                    continue;
                costs[link.Corner] = cost;
                Offer(link.Corner, step.Corner, cost, to);
            }
        }
        return false;
    }

    /// <summary>
    /// The straight distance to the goal is never more than what is left to walk, so it can order
    /// the queue: 3 walked and 4 to go gives 7.
    /// </summary>
    void Offer(int corner, int from, float cost, Vector2 goal) =>
        open.Enqueue(new Step(corner, from, cost), cost + Vector2.Distance(corners[corner].Position, goal));

    void Trace(int last, List<Vector2> bends)
    {
        var first = bends.Count;
        for (var corner = last; corner != Start; corner = cameFrom[corner])
            bends.Add(corners[corner].Position);
        // The corners were added from last to first. Only they are turned round; what the list
        // held before stays in place.
        bends.Reverse(first, bends.Count - first);
    }

    public readonly record struct Link(int Corner, float Length);

    /// <summary>
    /// Carries where it came from, because cameFrom is written only when a step is accepted.
    /// </summary>
    readonly record struct Step(int Corner, int CameFrom, float Cost);
}
