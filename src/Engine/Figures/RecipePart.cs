using Engine.Assets;
using Engine.Drawing.Shapes;

namespace Engine.Figures;

/// <summary>One line of a recipe: a shape, a sleeve over two bones, or another recipe, with its place and look.</summary>
// [~|-] [*count:step] [bone] box|ball|cylinder|turned|tube|profile|plate|hull|limb|use ... colour name=value
// "~" adds the mirrored twin, "-" puts only the twin there. Places count from the joint of the bone.
// scatter count recipe x,z/x,z smallest,largest clear=2    copies at random places between two corners, none so near to the middle line
// tiles recipe x,z/x,z width,depth missing=.5              rows of copies that lie a little uneven, with gaps
sealed class RecipePart(TextLine line)
{
    const string Place = "a place";

    static readonly string[] Kinds = ["box", "ball", "cylinder", "turned", "tube", "profile", "plate", "crown", "hull", "limb", "use", "scatter", "tiles"];
    static readonly string[] Options =
    [
        "bevel", "gloss", "glow", "taper", "turn", "round", "from", "open", "hollow", "wave", "depth", "flat", "vary", "bend", "into", "scale", "droop", "sides", "band", "fine",
    ];

    public TextLine Line => line;

    public bool OnRight { get; private set; } = true;

    public bool OnLeft { get; private set; }

    public int Count { get; private set; } = 1;

    public Vector3 Step { get; private set; }

    public string Bone { get; private set; } = "";

    /// <summary>None for a limb and for another recipe.</summary>
    public Shape? Shape { get; private set; }

    /// <summary>Radii of a sleeve from the upper joint to the lower end.</summary>
    public float[] Limb { get; private set; } = [];

    public FigureRecipe? Used { get; private set; }

    /// <summary>Where the copies of a scattered recipe lie.</summary>
    public Spread? Spread { get; private set; }

    /// <summary>Colours that another recipe is given.</summary>
    public IReadOnlyDictionary<string, string> Repainted { get; private set; } = new Dictionary<string, string>();

    public string Colour { get; private set; } = "";

    public Vector3 At { get; private set; }

    public Vector3 Turn { get; private set; }

    public float Scale { get; private set; } = 1;

    public float Gloss { get; private set; }

    public float Glow { get; private set; }

    public float Vary { get; private set; }

    /// <summary>Width and depth of the top in parts of the bottom's.</summary>
    public Vector2 Taper { get; private set; }

    /// <summary>Depth and number of the folds at the lower edge.</summary>
    public Vector2 Wave { get; private set; }

    /// <summary>Thickness of the wall of something that one can look into.</summary>
    public float Hollow { get; private set; }

    /// <summary>How many sides a round part has; 0 leaves it to its size.</summary>
    public int Sides { get; private set; }

    /// <summary>Whether the part bends with the back instead of following one bone.</summary>
    public bool Bends { get; private set; }

    /// <summary>The bone into which the part flows below that one's joint, as a cape does.</summary>
    public string Into { get; private set; } = "";

    /// <summary>The largest measure, by which small parts are left out at a distance.</summary>
    public float Extent { get; private set; } = 1;

    /// <summary>Whether the part is left out at a distance, however long or bright it is: a brow, a glint.</summary>
    public bool IsFine { get; private set; }

    /// <summary>Takes a copy of the part to its place from the joint, still on the right side.</summary>
    public Matrix4x4 PlaceOf(int copy) =>
        Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromYawPitchRoll(Turn.Y, Turn.X, Turn.Z) * Matrix4x4.CreateTranslation(At + Step * copy);

    /// <summary>The places of all copies on both sides.</summary>
    public IEnumerable<Matrix4x4> Places
    {
        get
        {
            for (var copy = 0; copy < Count; copy++)
            {
                if (OnRight)
                    yield return PlaceOf(copy);
                if (OnLeft)
                    yield return PlaceOf(copy) * Matrix4x4.CreateScale(-1, 1, 1);
            }
        }
    }

    public static RecipePart Read(TextLine line, Func<TextLine, string, FigureRecipe> find)
    {
        var part = new RecipePart(line);
        part.OnLeft = line.TryTake("~");
        if (line.TryTake("-"))
            (part.OnRight, part.OnLeft) = (false, true);
        if (line.Next.StartsWith('*'))
            part.ReadRepeat(line.Word("a repeat"));
        if (!Kinds.Contains(line.Next))
            part.Bone = line.Word("a bone");
        var kind = line.Word("a shape");
        if (!Kinds.Contains(kind))
            throw line.Fault($"'{kind}' is no shape{Suggestion.For(kind, Kinds)}");

        part.Turn = line.Vector("turn", Vector3.Zero) * (MathF.PI / 180);
        part.Scale = line.Number("scale", 1);
        if (kind is "use" or "scatter" or "tiles")
        {
            var number = kind == "scatter" ? (int)line.Numbers("a number of copies")[0] : 0;
            part.Used = find(line, line.Word("a recipe"));
            if (kind == "use")
                part.At = line.Vector(Place);
            else
                part.Spread = new Spread(line, number);
            part.Repainted = new Dictionary<string, string>(line.Options);
            foreach (var name in part.Repainted.Keys)
                if (!part.Used.Paint.Names.Contains(name))
                    throw line.Fault($"'{part.Used.Address}' has no colour '{name}'{Suggestion.For(name, part.Used.Paint.Names)}");
            return part;
        }
        part.ReadForm(kind);
        part.ReadLook();
        line.End(Options);
        return part;
    }

    void ReadRepeat(string text)
    {
        var colon = text.IndexOf(':');
        if (colon < 0 || !int.TryParse(text[1..colon], out var count))
            throw line.Fault($"'{text}' should be a repeat such as *3:0.1,0,0");
        (Count, Step) = (count, line.ReadVector(text[(colon + 1)..], "a step"));
    }

    void ReadForm(string kind)
    {
        if (kind == "limb")
        {
            Limb = line.Numbers("four radii");
            if (Limb.Length != 4)
                throw line.Fault($"a limb needs four radii, not {Limb.Length}");
            return;
        }
        if (kind != "tube")
            At = line.Vector(Place);
        Shape = kind switch
        {
            "box" => Box(line.Vector("a size")),
            "ball" => Ball(line.Vector("a size")),
            "cylinder" => Cylinder(line.Vector("radius, height and upper radius")),
            "turned" => new Turned { Outline = Outline() },
            "crown" => Crown(line.Vector("length, width and number of the leaves")),
            "hull" => Hull(line.Vector("a size")),
            "tube" => new Hose(line.Points("points"), line.Numbers("radii"), line.Number("flat", 1)),
            _ => new Plate { Outline = Outline(), Depth = line.Number("depth", 0.05f), Bevel = line.Number("bevel", 0.008f) },
        };
        // A profile is drawn as seen from the side: its X runs forwards.
        if (kind == "profile")
            Shape.Turn = new Vector3(0, -90, 0);
    }

    Box Box(Vector3 size)
    {
        Extent = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        return new Box { Size = size, Bevel = line.Number("bevel", MathF.Min(0.05f, MathF.Min(size.X, MathF.Min(size.Y, size.Z)) * 0.22f)) };
    }

    Ball Ball(Vector3 size)
    {
        Extent = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        return new Ball { Size = size, Roundness = line.Number("round", 1), From = line.Number("from", -90), Opening = line.Number("open", 0) };
    }

    Cylinder Cylinder(Vector3 measures)
    {
        Extent = MathF.Max(measures.X * 2, measures.Y);
        return new Cylinder
        {
            Radius = measures.X,
            Height = measures.Y,
            Taper = measures.Z == 0 ? 1 : measures.Z / measures.X,
            Bevel = line.Number("bevel", measures.X * 0.25f),
        };
    }

    Crown Crown(Vector3 measures) => new() { Length = measures.X, Width = measures.Y, Leaves = (int)measures.Z, Droop = line.Number("droop", 0.6f) };

    Hull Hull(Vector3 size)
    {
        Extent = MathF.Max(size.X, size.Z);
        var band = line.Vector("band", Vector3.UnitY);
        return new Hull { Size = size, Band = new Vector2(band.X, band.Y), Wall = line.Number("hollow", 0) };
    }

    Outline Outline() => new([.. line.Points("an outline").Select(point => new Vector2(point.X, point.Y))]);

    void ReadLook()
    {
        Colour = line.Word("a colour");
        Gloss = line.Number("gloss", 0.12f);
        Glow = line.Number("glow", 0);
        Vary = line.Number("vary", 0);
        Hollow = line.Number("hollow", 0);
        Sides = (int)line.Number("sides", 0);
        Bends = line.Number("bend", 0) > 0;
        IsFine = line.Number("fine", 0) > 0;
        Into = line.Option("into") ?? "";
        var (taper, wave) = (line.Vector("taper", Vector3.One), line.Vector("wave", Vector3.Zero));
        (Taper, Wave) = (new Vector2(taper.X, taper.Y), new Vector2(wave.X, wave.Y));
    }
}
