namespace Velmora.TiledWorldGenerator;

/// <summary>Nothing in this game uses it. A pattern of a cell and its eight neighbours.
/// The "x" in a name says which column it means; the number is the row, from the lowest coordinates on.</summary>
public sealed class RulePreset
{
    /// <summary>Of the patterns that fit, the highest counts.</summary>
    public int Priority { get; set; }

    /// <summary>First row, first column.</summary>
    public BrushAbstract? Xoo1 { get; set; }

    /// <summary>First row, second column.</summary>
    public BrushAbstract? Oxo1 { get; set; }

    /// <summary>First row, third column.</summary>
    public BrushAbstract? Oox1 { get; set; }

    /// <summary>Second row, first column.</summary>
    public BrushAbstract? Xoo2 { get; set; }

    /// <summary>Second row, third column.</summary>
    public BrushAbstract? Oox2 { get; set; }

    /// <summary>Third row, first column.</summary>
    public BrushAbstract? Xoo3 { get; set; }

    /// <summary>Third row, second column.</summary>
    public BrushAbstract? Oxo3 { get; set; }

    /// <summary>Third row, third column.</summary>
    public BrushAbstract? Oox3 { get; set; }

    /// <summary>Whether the neighbours of a cell fit the pattern when it is turned by 0, 90, 180 or 270 degrees. Beyond the edge of the chunk everything looks like the cell itself.</summary>
    public bool Match(Chunk chunk, int x, int y, int rot, Brush cb) =>
        MatchSingle(chunk, x, y, rot, -1, -1, Xoo1, cb) && MatchSingle(chunk, x, y, rot, 0, -1, Oxo1, cb) && MatchSingle(chunk, x, y, rot, 1, -1, Oox1, cb)
        && MatchSingle(chunk, x, y, rot, -1, 0, Xoo2, cb) && MatchSingle(chunk, x, y, rot, 0, 0, cb, cb) && MatchSingle(chunk, x, y, rot, 1, 0, Oox2, cb)
        && MatchSingle(chunk, x, y, rot, -1, 1, Xoo3, cb) && MatchSingle(chunk, x, y, rot, 0, 1, Oxo3, cb) && MatchSingle(chunk, x, y, rot, 1, 1, Oox3, cb);

    /// <summary>Whether one neighbour of a cell is what the pattern expects at a column and row from -1 to 1.</summary>
    public static bool MatchSingle(Chunk chunk, int x, int y, int rot, int ox, int oy, BrushAbstract? expected, Brush? cb)
    {
        var (right, up) = rot switch
        {
            0 => (oy, ox),
            90 => (ox, -oy),
            180 => (-oy, -ox),
            _ => (-ox, oy),
        };
        var neighbour = chunk.GetBrushAtPosition(x + right, y + up) ?? cb;
        return expected == neighbour || expected != null && neighbour != null && expected.Accepts(neighbour);
    }
}
