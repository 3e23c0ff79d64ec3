using System.Security.Cryptography;
using Engine.Animation;
using Engine.Assets;

namespace Engine.Figures;

/// <summary>What a figure, a weapon or a thing is made of, as its text says it. Recipes build on others and use others as parts.</summary>
// like Bodies/Person                          everything of that recipe comes first
// colours cloth=#8c7f52 trim=cloth+           names that parts are painted with
// body shoulder=.235 scale=1.04               proportions of a body on two legs
// bone braid head 0,.3,-.2 hang=0,-.3,-.05    one more bone: its parent, its joint, and how it swings or spins
// bone mask head 0,.18,0 grows=1              one whose parts are as large as those on its parent
// socket muzzle weapon 0,.05,.67              a named place on a bone
// solid 0,1.5,0 6,3,5                         a box that stops walkers and shots, for scenery
// lane 5 -16,45                                cameras see it from the middle of a street only, see Lane
// ground -14,-18/14,9 sand                    soil on which the rest stands, see Ground
// chest box 0,.12,-.24 .33,.36,.17 cloth      parts, see RecipePart
public sealed class FigureRecipe
{
    static readonly string[] HeadWords = ["like", "colours", "body", "bone", "socket", "solid", "ground", "lane"];

    readonly AssetFile file;
    readonly AssetStore assets;
    readonly List<RecipePart> parts = [];
    readonly List<Bone> bones = [];
    readonly Dictionary<string, SocketPlace> sockets = [];
    readonly List<string> used = [];
    readonly List<Matrix4x4> solids = [];

    internal FigureRecipe(AssetFile file, AssetStore assets)
    {
        (this.file, this.assets) = (file, assets);
        foreach (var line in TextLine.AllOf(file))
            Read(line);
        Skeleton = new Skeleton(Body, bones);
        foreach (var part in parts)
            Check(part);
        if (Ground != null)
            foreach (var colour in Ground.Colours)
                CheckColour(Ground.Line, colour);
        Mark = Convert.ToHexString(SHA256.HashData([.. file.ReadBytes(), .. used.SelectMany(mark => Convert.FromHexString(mark))]));
    }

    /// <summary>What the game calls the recipe.</summary>
    public string Address => file.Address;

    /// <summary>The bones of the figure.</summary>
    public Skeleton Skeleton { get; }

    /// <summary>The names of all sockets.</summary>
    public IEnumerable<string> SocketNames => sockets.Keys;

    internal BodyMeasures? Body { get; private set; }

    internal Paint Paint { get; private set; } = Paint.None;

    internal IReadOnlyList<RecipePart> Parts => parts;

    internal IReadOnlyDictionary<string, SocketPlace> Sockets => sockets;

    internal IReadOnlyList<Bone> MoreBones => bones;

    internal Ground? Ground { get; private set; }

    internal Lane? Lane { get; private set; }

    /// <summary>The boxes that stop walkers and shots, here and in all recipes that are used: each takes a cube of one metre to its size and place.</summary>
    internal IEnumerable<Matrix4x4> Solids => solids.Concat(
        from part in parts
        where part.Used != null && part.Spread == null
        from place in part.Places
        from solid in part.Used!.Solids
        select solid * OnGround(place, isFar: false));

    /// <summary>Differs whenever this text, or one that it uses, does.</summary>
    internal string Mark { get; }

    /// <summary>Where hands and shoulder touch it, if it is something to be held.</summary>
    internal WeaponHold Hold => new(At("grip"), At("fore"), At("stock"), At("magazine"));

    /// <summary>Lifts a place onto the ground, if there is one.</summary>
    internal Matrix4x4 OnGround(Matrix4x4 place, bool isFar)
    {
        if (Ground != null)
            place.M42 += Ground.DrawnHeight(place.M41, place.M43, isFar);
        return place;
    }

    Vector3 At(string socket) => sockets.GetValueOrDefault(socket).At;

    void Read(TextLine line)
    {
        if (!HeadWords.Contains(line.Next))
        {
            parts.Add(RecipePart.Read(line, Find));
            return;
        }
        switch (line.Word("a word"))
        {
            case "like" when parts.Count + bones.Count > 0: throw line.Fault("'like' comes before all bones and parts");
            case "like": BuildOn(line, Find(line, line.Word("a recipe"))); break;
            case "colours": ReadColours(line); break;
            case "body": Body = BodyMeasures.Read(line, Body ?? new BodyMeasures()); break;
            case "bone": ReadBone(line); break;
            case "socket": ReadSocket(line); break;
            case "solid": ReadSolid(line); break;
            case "lane": Lane = Lane.Read(line); break;
            case "ground": LayGround(line, new Ground(line)); break;
        }
    }

    void BuildOn(TextLine line, FigureRecipe other)
    {
        parts.AddRange(other.parts);
        bones.AddRange(other.bones);
        foreach (var (name, place) in other.sockets)
            sockets[name] = place;
        solids.AddRange(other.solids);
        if (other.Ground != null)
            LayGround(line, other.Ground);
        Paint = Paint.Under(other.Paint);
        Body ??= other.Body;
    }

    void LayGround(TextLine line, Ground ground)
    {
        if (Ground != null)
            throw line.Fault("there is a ground already, and a recipe has only one");
        Ground = ground;
    }

    void ReadColours(TextLine line)
    {
        Paint = Paint.Under(line.Options);
        foreach (var name in line.Options.Keys)
            if (!TryPaint(name))
                throw line.Fault($"'{name}={line.Options[name]}' is no colour: write #RRGGBB, or the name of another colour");
    }

    void ReadBone(TextLine line)
    {
        var known = new Skeleton(Body, bones);
        if (known.Bones.Count == Skeleton.MostBones)
            throw line.Fault($"a figure can't have more than {Skeleton.MostBones} bones");
        bones.Add(new Bone(line.Word("a name"), FindBone(line, known), line.Vector("a place"))
        {
            Hang = line.Vector("hang", Vector3.Zero),
            Looseness = line.Number("loose", 0.5f),
            Spin = line.Vector("spin", Vector3.Zero),
            Grows = line.Number("grows", 0) > 0,
        });
        line.End("hang", "loose", "spin", "grows");
    }

    void ReadSocket(TextLine line)
    {
        var name = line.Word("a name");
        var known = new Skeleton(Body, bones);
        sockets[name] = new SocketPlace(known.Bones[FindBone(line, known)].Name, line.Vector("a place"));
        line.End();
    }

    void ReadSolid(TextLine line)
    {
        var (at, size, turn) = (line.Vector("a place"), line.Vector("a size"), line.Vector("turn", Vector3.Zero) * (MathF.PI / 180));
        solids.Add(Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z) * Matrix4x4.CreateTranslation(at));
        line.End("turn");
    }

    static int FindBone(TextLine line, Skeleton known)
    {
        var name = line.Word("a bone");
        return known.Find(name) is >= 0 and var found
            ? found
            : throw line.Fault($"there is no bone '{name}'{Suggestion.For(name, known.Bones.Select(bone => bone.Name))}");
    }

    FigureRecipe Find(TextLine line, string name)
    {
        var address = $"{file.Label}/{name}";
        if (!assets.Exists(address) && assets.Exists(name))
            address = name; // from another folder, with its whole address
        if (assets.WhyNot(typeof(FigureRecipe), address) is { } reason)
            throw line.Fault(reason);
        var found = assets.Load<FigureRecipe>(address);
        used.Add(found.Mark);
        return found;
    }

    void Check(RecipePart part)
    {
        foreach (var bone in (ReadOnlySpan<string>)[part.Bone, part.Into])
            if (bone != "" && Sculptor.FindBone(Skeleton, bone, part.OnRight) < 0)
                throw part.Line.Fault($"there is no bone '{bone}'{Suggestion.For(bone, Skeleton.Bones.Select(known => known.Name.Replace("right-", "")))}");
        if (part.Used == null)
            CheckColour(part.Line, part.Colour);
    }

    void CheckColour(TextLine line, string colour)
    {
        if (!TryPaint(colour))
            throw line.Fault($"there is no colour '{colour}'{Suggestion.For(colour, Paint.Names)}");
    }

    bool TryPaint(string colour)
    {
        try
        {
            return Paint.TryFind(colour, out _);
        }
        catch (FormatException)
        {
            return false;
        }
    }
}
