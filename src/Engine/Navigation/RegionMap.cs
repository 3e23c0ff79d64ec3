/*
 * Lays a grid over the ground, numbers its connected parts by flooding from cell to cell, and
 * answers nearest-point questions from those numbers. The constructor floods first, then merges
 * numbers that the corner graph links, and at last writes the merged number into every cell. Until
 * that last step cells hold provisional numbers that need Resolve; afterwards a plain comparison
 * tells whether two cells belong together. A query first tries the point itself, then searches
 * rings of cells around it and walks from a cell's middle back towards the point.
 */
namespace Engine.Navigation;

/// <summary>Knows which places can be reached from which: every small cell of open ground has the number of its region.</summary>
sealed class RegionMap
{
    const float Cell = 0.25f;

    readonly ObstacleMap obstacles;
    readonly Vector2 origin;
    readonly int columns;
    readonly int rows;
    readonly int[] regions; // 0 is no ground
    readonly List<int> joined = [0]; // the region that each number now belongs to

    public RegionMap(Vector2 origin, Vector2 size, ObstacleMap obstacles, CornerGraph graph)
    {
        this.origin = origin;
        this.obstacles = obstacles;
        // A remainder smaller than a cell gets no column: a width of 10.1 gives 40. Points in that
        // strip fall to the last column, because CellOf clamps.
        columns = (int)(size.X / Cell);
        rows = (int)(size.Y / Cell);
        regions = new int[columns * rows];
        FillCells();
        JoinThroughGaps(graph);
        for (var cell = 0; cell < regions.Length; cell++)
            regions[cell] = Resolve(regions[cell]);
    }

    /// <summary>Finds the nearest point of a region, or with 0 of any, and tells its region.</summary>
    public bool TryFindNearest(Vector2 point, int wanted, out Vector2 nearest, out int region)
    {
        // When the search finds nothing, both results stay as set here: the point itself and its
        // own region, which is not the wanted one.
        nearest = point;
        region = At(point);
        if (region != 0 && (wanted == 0 || wanted == region))
            return true;

        // Rings of cells, until no wider one can hold a nearer point.
        var best = float.PositiveInfinity;
        var (column, row) = CellOf(point);
        for (var ring = 0; ring < Math.Max(columns, rows) && (ring - 1) * Cell < best; ring++)
            for (var z = Math.Max(row - ring, 0); z <= Math.Min(row + ring, rows - 1); z++)
            {
                // Rows between the top and bottom of a ring hold just its two outer cells: ring 2
                // steps by 4, from column - 2 to column + 2. Ring 0 needs the 1, since a step of 0
                // would never end.
                var step = ring == 0 || Math.Abs(z - row) == ring ? 1 : ring * 2;
                for (var x = column - ring; x <= column + ring; x += step)
                {
                    if (x < 0 || x >= columns)
                        continue;
                    var found = regions[z * columns + x];
                    if (found == 0 || wanted != 0 && wanted != found || Vector2.Distance(Middle(x, z), point) > best + Cell)
                        continue;
                    var place = Approach(Middle(x, z), point);
                    if (Vector2.Distance(place, point) is var distance && distance < best)
                        (best, nearest, region) = (distance, place, found);
                }
            }
        return best < float.PositiveInfinity;
    }

    // The region of a point, or 0 where nobody can stand.
    int At(Vector2 point)
    {
        if (!obstacles.IsOpen(point))
            return 0;
        var (column, row) = CellOf(point);
        if (See(point, column, row) is > 0 and var own)
            return own;
        // The middle of its own cell may be blocked or hidden behind an obstacle although the
        // point is open. Then the first neighbour whose middle is in sight gives the region.
        for (var z = Math.Max(row - 1, 0); z <= Math.Min(row + 1, rows - 1); z++)
            for (var x = Math.Max(column - 1, 0); x <= Math.Min(column + 1, columns - 1); x++)
                if (See(point, x, z) is > 0 and var near)
                    return near;
        return 0;
    }

    int See(Vector2 point, int column, int row)
    {
        var region = regions[row * columns + column];
        return region != 0 && obstacles.IsOpen(point, Middle(column, row)) ? region : 0;
    }

    // Goes from an open place towards a point as far as the obstacles allow.
    Vector2 Approach(Vector2 from, Vector2 to)
    {
        if (obstacles.IsOpen(from, to))
            return to;
        // Halves the way between a share known to be open and one known to be blocked. Returning
        // the open one keeps the result on tested ground, within 1/1024 of the way from the
        // obstacle.
        var (free, blocked) = (0f, 1f);
        for (var halving = 0; halving < 10; halving++)
        {
            var middle = (free + blocked) / 2;
            if (obstacles.IsOpen(from, Vector2.Lerp(from, to, middle)))
                free = middle;
            else
                blocked = middle;
        }
        return Vector2.Lerp(from, to, free);
    }

    void FillCells()
    {
        var waiting = new Stack<int>();
        for (var cell = 0; cell < regions.Length; cell++)
        {
            if (regions[cell] != 0 || !obstacles.IsOpen(Middle(cell % columns, cell / columns)))
                continue;
            var region = joined.Count;
            joined.Add(region);
            // Numbered before it is pushed, here and in Enter, so that no cell gets onto the stack
            // twice.
            regions[cell] = region;
            waiting.Push(cell);
            while (waiting.TryPop(out var next))
            {
                var (column, row) = (next % columns, next / columns);
                Enter(column - 1, row);
                Enter(column + 1, row);
                Enter(column, row - 1);
                Enter(column, row + 1);

                void Enter(int x, int z)
                {
                    // Two open cells join only if the line between their middles is open too, so a
                    // thin wall between them still parts regions.
                    if (x < 0 || x >= columns || z < 0 || z >= rows || regions[z * columns + x] != 0
                        || !obstacles.IsOpen(Middle(column, row), Middle(x, z)))
                        return;
                    regions[z * columns + x] = region;
                    waiting.Push(z * columns + x);
                }
            }
        }
    }

    // A gap that is just wide enough lies between the middles of the cells, but corners see each other through it.
    void JoinThroughGaps(CornerGraph graph)
    {
        var regionOf = new int[graph.Corners.Length];
        for (var corner = 0; corner < regionOf.Length; corner++)
        {
            regionOf[corner] = At(graph.Corners[corner].Position);
            if (regionOf[corner] != 0)
                continue;
            // A corner that sees no numbered cell gets a number of its own, so links can still
            // pass through it: regions 1 and 2, both linked to such a corner 3, end up as one.
            regionOf[corner] = joined.Count;
            joined.Add(joined.Count);
        }
        for (var corner = 0; corner < regionOf.Length; corner++)
            foreach (var link in graph.LinksOf(corner))
                joined[Resolve(regionOf[corner])] = Resolve(regionOf[link.Corner]);
    }

    int Resolve(int region)
    {
        // Each step also points the number at its next but one, which shortens later walks: with 1
        // to 3 and 3 to 2, Resolve(1) stores 2 for 1 and returns 2. Number 0 belongs to itself, so
        // cells without ground stay 0.
        while (joined[region] != region)
            region = joined[region] = joined[joined[region]];
        return region;
    }

    (int Column, int Row) CellOf(Vector2 point)
    {
        var place = (point - origin) / Cell;
        return (Math.Clamp((int)place.X, 0, columns - 1), Math.Clamp((int)place.Y, 0, rows - 1));
    }

    Vector2 Middle(int column, int row) => origin + new Vector2(column + 0.5f, row + 0.5f) * Cell;
}
