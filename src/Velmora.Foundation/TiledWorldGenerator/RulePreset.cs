namespace Velmora.TiledWorldGenerator;

/// <summary>A pattern of a cell's eight neighbours: three rows of three, from the lowest coordinates on. The middle one does not count.</summary>
public sealed class RulePreset(params Brush?[] pattern)
{
    /// <summary>Whether the neighbours of a cell fit the pattern when it is turned by 0, 90, 180 or 270 degrees. Beyond the edge of the chunk everything looks like the cell itself.</summary>
    public bool Match(Chunk chunk, int x, int y, int rotation, Brush cell)
    {
        for (var row = -1; row <= 1; row++)
            for (var column = -1; column <= 1; column++)
            {
                var expected = (row, column) == (0, 0) ? cell : pattern[(row + 1) * 3 + column + 1];
                if (!MatchSingle(chunk, x, y, rotation, column, row, expected, cell))
                    return false;
            }
        return true;
    }

    static bool MatchSingle(Chunk chunk, int x, int y, int rotation, int column, int row, Brush? expected, Brush cell)
    {
        var (right, up) = rotation switch
        {
            0 => (row, column),
            90 => (column, -row),
            180 => (-row, -column),
            _ => (-column, row),
        };
        var neighbour = chunk.GetBrushAtPosition(x + right, y + up) ?? cell;
        return expected?.Accepts(neighbour) ?? false;
    }
}
