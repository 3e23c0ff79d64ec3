/*
 * Turns one recipe line into a mesh of hilly soil with a road. The constructor fixes all measures
 * and smooths the path, and nothing changes afterwards. Height is the common source: Build samples
 * it at the corners of a grid, and DrawnHeight repeats the triangles of that grid so that other
 * things can stand on them. The road is painted into those corners or, with an edge colour, laid
 * over them as a ribbon.
 */
using Engine.Assets;
using Engine.Drawing;

namespace Engine.Figures;

/// <summary>The soil of a recipe, with a road on it. Other recipes that are used on it stand at its height.</summary>
// ground -14,-18/14,9 sand cell=.5 road=soil width=2.7 path=0,-20/0,30 hills=1.3 rim=8,14,1.8 flat=6,2,5/-6,7,4
sealed class Ground
{
    static readonly string[] Options = ["cell", "road", "rut", "edge", "width", "path", "hills", "rim", "flat"];

    // Points between two given ones of a road.
    const int Bends = 12;

    // The waves repeat after this length, so that pieces of road that follow each other fit together.
    const float Period = 20;

    readonly Vector2 low;
    readonly Vector2 high;
    readonly string soil;
    readonly string road;
    readonly string rut;
    /// <summary>
    /// Chooses how the road is made: empty paints it into the soil, a colour lays a ribbon with
    /// this colour at its borders.
    /// </summary>
    readonly string edge;
    readonly float cell;
    /// <summary>
    /// Half the width of the road, as distances are measured from its middle.
    /// </summary>
    readonly float width;
    readonly float hills;
    /// <summary>
    /// X and Y are the distances from x = 0 between which the ground rises on both sides, Z is the
    /// height gained.
    /// </summary>
    readonly Vector3 rim;
    readonly Vector3[] flats;
    readonly Vector2[] path;

    public Ground(TextLine line)
    {
        // Has to be set before Points is called, which reads the options from it.
        Line = line;
        var corners = line.Points("two corners");
        if (corners.Length != 2)
            throw line.Fault("a ground needs two corners: x,z/x,z");
        (low, high) = (new Vector2(corners[0].X, corners[0].Y), new Vector2(corners[1].X, corners[1].Y));
        soil = line.Word("a colour");
        (road, rut, edge) = (line.Option("road") ?? soil, line.Option("rut") ?? "", line.Option("edge") ?? "");
        cell = MathF.Max(0.1f, line.Number("cell", 0.5f));
        width = line.Number("width", 1);
        hills = line.Number("hills", 0);
        rim = line.Vector("rim", Vector3.Zero);
        flats = Points("flat");
        path = Smooth([.. Points("path").Select(point => new Vector2(point.X, point.Y))]);
        line.End(Options);
    }

    /// <summary>The colours that it is painted with.</summary>
    public IEnumerable<string> Colours => ((IEnumerable<string>)[soil, road, rut, edge]).Where(colour => colour != "");

    public TextLine Line { get; }

    /// <summary>
    /// The road and the flat places scale all height down to 0. With width 2.7 the soil is level up
    /// to 4.725 from the middle and unhindered from 10.8; a flat radius of 5 is level up to 3.6 and
    /// unhindered from 5.25.
    /// </summary>
    float Height(float x, float z)
    {
        var free = Rise(width * 1.75f, width * 4, DistanceToRoad(new Vector2(x, z)));
        foreach (var flat in flats)
            free *= Rise(flat.Z * 0.72f, flat.Z * 1.05f, Vector2.Distance(new Vector2(x, z), new Vector2(flat.X, flat.Y)));
        var high = hills * MathF.Max(0, Wave(x, z, 1) + 0.15f) + rim.Z * Rise(rim.X, rim.Y, MathF.Abs(x));
        return free * (high + 0.04f * Wave(x, z, 3));
    }

    /// <summary>The height of the soil as it is drawn: large cells cut off hilltops and fill valleys.</summary>
    public float DrawnHeight(float x, float z, bool isFar)
    {
        var (columns, rows) = Cells(isFar);
        var (across, along) = ((x - low.X) / (high.X - low.X) * columns, (z - low.Y) / (high.Y - low.Y) * rows);
        if (across < 0 || across >= columns || along < 0 || along >= rows)
            return Height(x, z);
        var (column, row) = (MathF.Floor(across), MathF.Floor(along));
        (across, along) = (across - column, along - row);
        // Each cell is two triangles, which share the line from its first corner to the opposite one.
        var (first, opposite) = (Corner(0, 0), Corner(1, 1));
        var third = across > along ? Corner(1, 0) : Corner(0, 1);
        // Weights the three corners: across 0.7 and along 0.2 give 0.3 of the first, 0.5 of the
        // third and 0.2 of the opposite one.
        return first + (third - first) * MathF.Max(across, along) + (opposite - third) * MathF.Min(across, along);

        float Corner(int right, int ahead) =>
            Height(float.Lerp(low.X, high.X, (column + right) / columns), float.Lerp(low.Y, high.Y, (row + ahead) / rows));
    }

    public void Build(MeshBuilder builder, Paint paint, bool isFar)
    {
        var (columns, rows) = Cells(isFar);
        var first = builder.Count;
        for (var row = 0; row <= rows; row++)
            for (var column = 0; column <= columns; column++)
            {
                var place = low + (high - low) * new Vector2((float)column / columns, (float)row / rows);
                Add(builder, place, 0, ColourAt(place, paint));
            }
        for (var row = 0; row < rows; row++)
            builder.Strip(first + row * (columns + 1), first + (row + 1) * (columns + 1), columns + 1);
        if (edge != "")
            AddRoad(builder, paint);
    }

    (int Columns, int Rows) Cells(bool isFar)
    {
        // Rounding up fills the ground exactly with slightly smaller cells: a depth of 27 at size
        // 0.8 gives 34 rows. Build and DrawnHeight have to share this count, or things would stand
        // beside the drawn height.
        var size = isFar ? cell * 1.6f : cell;
        return ((int)MathF.Ceiling((high.X - low.X) / size), (int)MathF.Ceiling((high.Y - low.Y) / size));
    }

    // The road lies on the soil like a ribbon, a little higher in its middle.
    void AddRoad(MeshBuilder builder, Paint paint)
    {
        // Sides are in parts of width. The outermost points lie below the soil, so that no gap
        // shows under the borders.
        ReadOnlySpan<(float Side, float Lift)> profile = [(-1, -0.02f), (-0.86f, 0.045f), (0, 0.06f), (0.86f, 0.045f), (1, -0.02f)];
        var (rim, middle) = (paint.Find(edge), paint.Find(road));
        var previous = -1;
        // The outer points of the path only give direction. Fewer than four given points leave at
        // most one ring here, and so no ribbon.
        for (var i = 1; i < path.Length - 1; i++)
        {
            if (path[i].Y < low.Y - 0.01f || path[i].Y > high.Y + 0.01f)
                continue;
            var along = Vector2.Normalize(path[i + 1] - path[i - 1]);
            var first = builder.Count;
            foreach (var (side, lift) in profile)
                Add(builder, path[i] + new Vector2(along.Y, -along.X) * side * width, lift, MathF.Abs(side) == 1 ? rim : middle * (side == 0 ? 0.95f : 1));
            if (previous >= 0)
                builder.Strip(previous, first, profile.Length);
            previous = first;
        }
    }

    void Add(MeshBuilder builder, Vector2 place, float lift, Vector3 colour)
    {
        const float Near = 0.15f;
        var (x, z) = (place.X, place.Y);
        // ColourAt may brighten a colour beyond 1, which would not fit into a byte.
        var bytes = Vector3.Clamp(colour, Vector3.Zero, Vector3.One) * 255;
        builder.Surface = (new Colour((byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z), 0, 0);
        builder.Add(
            new Vector3(x, Height(x, z) + lift, z),
            new Vector3(Height(x - Near, z) - Height(x + Near, z), 2 * Near, Height(x, z - Near) - Height(x, z + Near)));
    }

    Vector3 ColourAt(Vector2 place, Paint paint)
    {
        const float Wheels = 0.95f;
        var patches = Wave(place.X, place.Y, 2);
        var colour = Vector3.Lerp(paint.Find(soil), paint.Find(soil + "+"), Rise(0.1f, 1.6f, Height(place.X, place.Y)) * 0.6f);
        colour = Vector3.Lerp(colour, paint.Find(soil + "-"), Rise(0, 0.9f, patches) * 0.22f);
        if (edge != "")
            return colour;
        var fromMiddle = DistanceToRoad(place);
        // The patches shift the distance by up to 0.35, which frays the border of the road.
        var onRoad = 1 - Rise(width, width * 1.25f, fromMiddle + 0.35f * patches);
        colour = Vector3.Lerp(colour, paint.Find(road), onRoad * 0.85f);
        // Ruts are strongest 0.95 from the middle and gone 0.32 to either side of that.
        if (rut != "")
            colour = Vector3.Lerp(colour, paint.Find(rut), onRoad * Math.Clamp(1 - MathF.Abs(fromMiddle - Wheels) / 0.32f, 0, 1) * 0.55f);
        return colour * (1 + 0.045f * patches);
    }

    /// <summary>
    /// Without two points there is no road: the result is then so large that nothing is flattened
    /// or painted.
    /// </summary>
    float DistanceToRoad(Vector2 place)
    {
        var nearest = float.MaxValue;
        for (var i = 1; i < path.Length; i++)
        {
            var way = path[i] - path[i - 1];
            var part = Math.Clamp(Vector2.Dot(place - path[i - 1], way) / way.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, Vector2.DistanceSquared(place, path[i - 1] + way * part));
        }
        return MathF.Sqrt(nearest);
    }

    Vector3[] Points(string option) =>
        Line.Option(option) is { } text ? [.. text.Split('/').Select(point => Line.ReadVector(point, option))] : [];

    // A curve through all points but the first and the last, which only give it its direction.
    static Vector2[] Smooth(Vector2[] points)
    {
        if (points.Length < 4)
            return points;
        // Four given points become 15: 12 steps from the second towards the third, then the third
        // and both outer ones. The steps stop short of part 1, so no point is doubled.
        var smooth = new List<Vector2>();
        for (var i = 1; i < points.Length - 2; i++)
            for (var step = 0; step < Bends; step++)
                smooth.Add(Between(points[i - 1], points[i], points[i + 1], points[i + 2], (float)step / Bends));
        return [points[0], .. smooth, points[^2], points[^1]];
    }

    static Vector2 Between(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float part) => 0.5f
        * (2 * from + (to - before) * part + (2 * before - 5 * from + 4 * to - after) * part * part + (3 * from - before - 3 * to + after) * part * part * part);

    /// <summary>
    /// Stays between -1 and 1. Turns has to be a whole number, or the pattern would not repeat
    /// along z after Period.
    /// </summary>
    static float Wave(float x, float z, int turns)
    {
        var along = z * MathF.Tau / Period * turns;
        return (MathF.Sin(x * 0.42f * turns + MathF.Sin(along) * 1.6f) + MathF.Sin(along - x * 0.18f * turns + 1.3f)) / 2;
    }

    /// <summary>
    /// Eases from 0 to 1 with no kink at either end: Rise(8, 14, 9.5) has part 0.25 and gives about
    /// 0.16. An empty span gives 0, so a ground without a rim gets none.
    /// </summary>
    static float Rise(float from, float to, float value)
    {
        var part = to > from ? Math.Clamp((value - from) / (to - from), 0, 1) : 0;
        return part * part * (3 - 2 * part);
    }
}
