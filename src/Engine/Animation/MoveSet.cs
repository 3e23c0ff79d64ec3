using Engine.Assets;

namespace Engine.Animation;

/// <summary>Everything that a kind of figure can do, as its text says it: named parameters, and moves that follow from them.</summary>
// float Speed                               kinds of parameters: float, bool, int, trigger
// layer Reload                              its moves count as much as the game says
// footstep OnStep                           the event of a foot that touches the ground
// move Stand                                the later a move comes, the more it covers the ones before
//   hips=0,-.03,0 chestTurn=5               the pose; names are those of PosePart
// move Wave on=Greet takes=1.5 ease=.2      also: when, rate, layer, "repeated", "added", easeOut if it goes in another time than it comes
//   0 rightHand=.3,.4,.1 OnStart            a time from 0 to 1, the pose at that time, events
//   1 lid.turn=-80 lid.at=0,.1,0            any other bone, by its name
public sealed class MoveSet
{
    static readonly string[] MoveOptions = ["when", "on", "takes", "rate", "ease", "easeOut", "layer"];
    static readonly Dictionary<string, int> Ids = [];
    static readonly Dictionary<string, PosePart> PoseParts =
        Enum.GetValues<PosePart>().ToDictionary(part => char.ToLowerInvariant(part.ToString()[0]) + part.ToString()[1..]);

    readonly List<string> parameters = [];
    readonly List<int> triggers = [];
    readonly List<string> layers = [];
    readonly List<Move> moves = [];
    readonly List<NamedBone> bones = [];
    readonly int[] placeOfId;

    internal MoveSet(AssetFile file)
    {
        Address = file.Address;
        foreach (var line in TextLine.AllOf(file))
            Read(line);
        placeOfId = new int[Ids.Count];
        Array.Fill(placeOfId, -1);
        for (var i = 0; i < parameters.Count; i++)
            placeOfId[Ids[parameters[i]]] = i;
    }

    /// <summary>What the game calls the set.</summary>
    public string Address { get; }

    /// <summary>The names of all parameters.</summary>
    public IReadOnlyList<string> Parameters => parameters;

    /// <summary>The names of all layers.</summary>
    public IReadOnlyList<string> Layers => layers;

    internal IReadOnlyList<Move> Moves => moves;

    internal IReadOnlyList<int> Triggers => triggers;

    internal IReadOnlyList<NamedBone> Bones => bones;

    /// <summary>How many parts a stance has that these moves speak of.</summary>
    internal int StanceParts => Stance.BodyParts + bones.Count * 2;

    internal string? Footstep { get; private set; }

    /// <summary>The number that stands for a parameter's name in all sets.</summary>
    internal static int IdOf(string parameter)
    {
        if (!Ids.TryGetValue(parameter, out var id))
            Ids[parameter] = id = Ids.Count;
        return id;
    }

    /// <summary>Which of this set's parameters an id means, or -1.</summary>
    internal int Find(int id) => id < placeOfId.Length ? placeOfId[id] : -1;

    void Read(TextLine line)
    {
        switch (line.Next)
        {
            case "float" or "bool" or "int" or "trigger": ReadParameters(line); break;
            case "layer": ReadLayers(line); break;
            case "footstep":
                line.Word("footstep");
                Footstep = line.Word("the name of an event");
                line.End();
                break;
            case "move": moves.Add(ReadMove(line)); break;
            default: ReadPose(line); break;
        }
    }

    void ReadParameters(TextLine line)
    {
        var isTrigger = line.Word("a kind") == "trigger";
        while (!line.IsAtEnd)
        {
            if (isTrigger)
                triggers.Add(parameters.Count);
            parameters.Add(line.Word("a name"));
            IdOf(parameters[^1]);
        }
        line.End();
    }

    void ReadLayers(TextLine line)
    {
        line.Word("layer");
        while (!line.IsAtEnd)
            layers.Add(line.Word("a name"));
        line.End();
    }

    Move ReadMove(TextLine line)
    {
        line.Word("move");
        line.Word("a name"); // only for people who read the file
        var (isRepeated, isAdded) = (line.TryTake("repeated"), line.TryTake("added"));
        var ease = line.Number("ease", 0);
        var move = new Move
        {
            IsRepeated = isRepeated,
            IsAdded = isAdded,
            When = ReadCondition(line, "when"),
            Start = ReadCondition(line, "on"),
            Rate = 1 / line.Number("takes", 1),
            RateParameter = line.Option("rate") is { } rate ? FindParameter(line, rate) : -1,
            Ease = ease,
            EaseOut = line.Number("easeOut", ease),
            Layer = line.Option("layer") is { } layer ? FindLayer(line, layer) : -1,
        };
        line.End(MoveOptions);
        return move;
    }

    MoveCondition? ReadCondition(TextLine line, string option)
    {
        if (line.Option(option) is not { } text)
            return null;
        return new MoveCondition([.. text.Split('*').Select(factor =>
        {
            var equals = factor.IndexOf('=');
            var name = (equals < 0 ? factor : factor[..equals]).TrimStart('!');
            if (equals < 0)
                return new MoveCondition.Factor(FindParameter(line, name), factor.StartsWith('!'), null);
            if (!int.TryParse(factor[(equals + 1)..], out var wanted))
                throw line.Fault($"'{factor}' should compare with a whole number");
            return new MoveCondition.Factor(FindParameter(line, name), factor.StartsWith('!'), wanted);
        })]);
    }

    int FindParameter(TextLine line, string name) => parameters.IndexOf(name) is >= 0 and var found
        ? found
        : throw line.Fault($"there is no parameter '{name}'{Suggestion.For(name, parameters)}");

    int FindLayer(TextLine line, string name) => layers.IndexOf(name) is >= 0 and var found
        ? found
        : throw line.Fault($"there is no layer '{name}'{Suggestion.For(name, layers)}");

    void ReadPose(TextLine line)
    {
        if (moves.Count == 0)
            throw line.Fault("a pose belongs below the move that it is part of");
        var move = moves[^1];
        var time = 0f;
        if (line.Next.Length > 0 && (char.IsAsciiDigit(line.Next[0]) || line.Next[0] == '.'))
            time = line.Numbers("a time from 0 to 1")[0];
        while (!line.IsAtEnd)
            move.Events.Add((time, line.Word("an event")));
        foreach (var name in line.Options.Keys.ToArray())
        {
            var value = line.Vector(name, Vector3.Zero);
            Track(move, FindPart(line, name)).Add(time, name.EndsWith("turn", StringComparison.OrdinalIgnoreCase) ? value * (MathF.PI / 180) : value);
        }
    }

    int FindPart(TextLine line, string name)
    {
        if (PoseParts.TryGetValue(name, out var part))
            return (int)part;
        var dot = name.LastIndexOf('.');
        if (dot < 0 || name[dot..] is not (".at" or ".turn"))
            throw line.Fault($"'{name}' is no part of a pose{Suggestion.For(name, PoseParts.Keys)}");
        var index = bones.FindIndex(bone => bone.Name == name[..dot]);
        if (index < 0)
        {
            index = bones.Count;
            bones.Add(new NamedBone(name[..dot], StanceParts, StanceParts + 1));
        }
        return name[dot..] == ".at" ? bones[index].Place : bones[index].Turn;
    }

    static MoveTrack Track(Move move, int part)
    {
        if (move.Tracks.Find(track => track.Part == part) is { } known)
            return known;
        move.Tracks.Add(new MoveTrack(part));
        return move.Tracks[^1];
    }
}
