/*
 * Answers whether a straight walk is blocked without asking every footprint. The constructor puts
 * each footprint into all grid squares that its bounding rectangle touches. IsOpen follows the
 * line through the grid row by row and asks only the footprints listed there. The lists stay as
 * they were built, so changed obstacles need a new map.
 */
namespace Engine.Navigation;

/// <summary>Tells where a walker can go straight. Footprints are listed by the squares that they cover.</summary>
sealed class ObstacleMap
{
    const float Square = 2;

    readonly Vector2 origin;
    readonly int columns;
    readonly int rows;
    readonly Footprint[][] squares;

    public ObstacleMap(Vector2 origin, Vector2 size, List<Footprint> footprints)
    {
        this.origin = origin;
        columns = (int)MathF.Ceiling(size.X / Square);
        rows = (int)MathF.Ceiling(size.Y / Square);
        var lists = new List<Footprint>[columns * rows];
        foreach (var footprint in footprints)
        {
            var first = (footprint.Centre - footprint.Extents - origin) / Square;
            var last = (footprint.Centre + footprint.Extents - origin) / Square;
            for (var row = Row(first.Y); row <= Row(last.Y); row++)
                for (var column = Column(first.X); column <= Column(last.X); column++)
                    (lists[row * columns + column] ??= []).Add(footprint);
        }
        squares = [.. lists.Select(list => list?.ToArray() ?? [])];
    }

    public bool IsOpen(Vector2 point) => IsOpen(point, point);

    /// <summary>Whether nothing stands in the way of a straight walk.</summary>
    public bool IsOpen(Vector2 from, Vector2 to)
    {
        // The loop climbs the rows, so the lower end must come first.
        var (start, end) = from.Y <= to.Y ? (from, to) : (to, from);
        start = (start - origin) / Square;
        end = (end - origin) / Square;
        // A level walk stays in one row and would divide by zero here.
        var slope = end.Y > start.Y ? (end.X - start.X) / (end.Y - start.Y) : 0;
        var lastRow = Row(end.Y);
        for (var row = Row(start.Y); row <= lastRow; row++)
        {
            // The part of the way that crosses this row of squares.
            var enter = row > start.Y ? start.X + (row - start.Y) * slope : start.X;
            // From (0.5, 0.5) to (3.5, 2.5) in squares the slope is 1.5, so row 0 is crossed from
            // 0.5 to 1.25, which is columns 0 and 1.
            var leave = row + 1 < end.Y ? start.X + (row + 1 - start.Y) * slope : end.X;
            var lastColumn = Column(Math.Max(enter, leave));
            for (var column = Column(Math.Min(enter, leave)); column <= lastColumn; column++)
                foreach (ref readonly var footprint in squares[row * columns + column].AsSpan())
                    if (footprint.Blocks(from, to))
                        return false;
        }
        return true;
    }

    /// <summary>
    /// Places outside the area count as its edge squares, so no index leaves the grid.
    /// </summary>
    int Row(float place) => Math.Clamp((int)place, 0, rows - 1);

    int Column(float place) => Math.Clamp((int)place, 0, columns - 1);
}
