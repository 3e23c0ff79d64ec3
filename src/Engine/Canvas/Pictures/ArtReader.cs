using Engine.Assets;
using Engine.Canvas.Pictures.Shapes;

namespace Engine.Canvas.Pictures;

/// <summary>Makes pictures of what stands in art files.</summary>
// <art>
//   <icon name="health" source="hearts" colours="#FF9A8A #E3213F" flat="false"/>      a ready-made sign, coloured from top to bottom
//   <outline of="cog wrench" path="M0 0 H10 V10Z"/>                                   a simple sign for these, where the ready-made ones are missing
//   <drawing name="star" size="100" colours="#FFE65A #FFB01C"> shapes </drawing>      its shapes know "colour" and "colour2"
//   <drawing name="page" size="1080 0" smooth="true"> shapes </drawing>               as high as its place; drawn small and stretched
//   <drawing name="star-red" like="star" colours="#FF8A7A #E3213F"/>                  the same shapes in other colours
//   <drawing name="*_Badge" of="hero/*"> <portrait at="50 50" size="80"/> </drawing>  one drawing for each portrait "hero/...", which stands in it
//   <part name="hair/bob"> <behind> shapes </behind> shapes </part>                   a part of portraits; "behind" comes before all others
//   <portrait name="Ann" skin="#F2B48A" hair="bob #5A3620" .../>                      its parts know "skin", "hair", "hair2" and so on
// </art>
sealed class ArtReader(byte[]? iconFile)
{
    // From back to front.
    static readonly string[] PartsOfPortrait = ["outfit", "neck", "head", "mouth", "beard", "eyes", "hair", "headgear", "extra"];
    static readonly Vector2 SizeOfPortrait = new(200, 232);

    // Stands for a ready-made sign that has no simple one.
    const string PlainSquare = "M80 0H420A80 80 0 0 1 500 80V420A80 80 0 0 1 420 500H80A80 80 0 0 1 0 420V80A80 80 0 0 1 80 0Z";

    readonly Dictionary<string, Artwork> pictures = [];
    readonly Dictionary<string, ArtNode> parts = [];
    readonly Dictionary<string, ArtNode> drawings = [];

    public Dictionary<string, Artwork> Read(IEnumerable<ArtFile> files)
    {
        var nodes = files.SelectMany(file => file.Nodes).ToList();
        foreach (var node in nodes)
            if (node.Kind == "part")
                AddPart(node);
            else if (node.Kind == "drawing")
                drawings.TryAdd(node.Text("name"), node);

        var outlines = ReadOutlines(nodes);
        foreach (var node in nodes)
            switch (node.Kind)
            {
                case "part" or "outline": break;
                case "icon": Add(node, ReadIcon(node, outlines)); break;
                case "drawing" when node.TextOrNothing("of") != null: break; // portraits come first
                case "drawing": Add(node, ReadDrawing(node)); break;
                case "portrait": Add(node, ReadPortrait(node)); break;
                default: throw node.Fault($"<{node.Kind}> is no kind of art{Suggestion.For(node.Kind, ["icon", "outline", "drawing", "part", "portrait"])}");
            }
        foreach (var node in nodes)
            if (node.Kind == "drawing" && node.TextOrNothing("of") is { } portraits)
                AddOneForEach(node, portraits.TrimEnd('*'));
        return pictures;
    }

    void AddPart(ArtNode node)
    {
        if (!parts.TryAdd(node.Text("name"), node))
            throw node.Fault("name", $"there are two parts '{node.Text("name")}'");
        node.Finish();
    }

    void Add(ArtNode node, Artwork picture)
    {
        if (!pictures.TryAdd(picture.Name, picture))
            throw node.Fault("name", $"there are two pictures '{picture.Name}'");
        node.Finish();
    }

    void AddOneForEach(ArtNode node, string folder)
    {
        var portraits = pictures.Values.Where(picture => picture.Name.StartsWith(folder, StringComparison.Ordinal) && !picture.Name.EndsWith('*')).ToList();
        if (portraits.Count == 0)
            throw node.Fault("of", $"there are no portraits '{folder}*'");
        foreach (var portrait in portraits)
            Add(node, ReadDrawing(node, node.Text("name").Replace("*", portrait.Name[folder.Length..]), portrait));
    }

    Dictionary<string, string> ReadOutlines(List<ArtNode> nodes)
    {
        var simple = new Dictionary<string, string>();
        foreach (var node in nodes.Where(node => node.Kind == "outline"))
        {
            foreach (var source in node.Text("of").Split(' '))
                if (!simple.TryAdd(source, node.Text("path")))
                    throw node.Fault("of", $"there are two outlines of '{source}'");
            node.Finish();
        }
        return iconFile == null ? simple : IconFile.ReadPaths(iconFile, nodes.Where(node => node.Kind == "icon").Select(icon => icon.Text("source")).ToHashSet());
    }

    Artwork ReadIcon(ArtNode node, Dictionary<string, string> outlines)
    {
        var (name, source, colours) = (node.Text("name"), node.Text("source"), node.Colours("colours"));
        if (!outlines.TryGetValue(source, out var outline))
            outline = iconFile == null ? PlainSquare : throw node.Fault("source", $"there is no ready-made icon '{source}'{Suggestion.For(source, IconFile.ReadNames(iconFile))}");
        return node.Flag("flat") ? new FlatIcon(name, outline, colours[0], colours[^1]) : new Icon(name, outline, colours[0], colours[^1]);
    }

    InkedDrawing ReadDrawing(ArtNode node, string? name = null, Artwork? portrait = null)
    {
        var model = node;
        if (node.TextOrNothing("like") is { } like && !drawings.TryGetValue(like, out model))
            throw node.Fault("like", $"there is no drawing '{like}'{Suggestion.For(like, drawings.Keys)}");
        var palette = new Palette(name ?? node.Text("name"));
        palette.Add("colour", node.Colours("colours"));
        return new InkedDrawing(palette.Owner, model!.Pair("size", new Vector2(100)), ReadShapes(model.With(palette, portrait).Children), model.Flag("smooth"));
    }

    InkedDrawing ReadPortrait(ArtNode node)
    {
        var palette = new Palette(node.Text("name"));
        palette.Add("skin", node.Colours("skin"));
        var chosen = new List<ArtNode>();
        foreach (var kind in PartsOfPortrait)
            if (node.TextOrNothing(kind) is { } text)
                chosen.Add(ReadPart(node, kind, text.Split(' '), palette));

        var pieces = chosen.SelectMany(part => part.With(palette).Children).ToLookup(piece => piece.Kind == "behind");
        var (behind, before) = (ReadShapes(pieces[true].SelectMany(piece => piece.Children)), ReadShapes(pieces[false]));
        return new InkedDrawing(palette.Owner, SizeOfPortrait, [.. behind, .. before], standsOnFoot: true);
    }

    // Written as the part's name and its colours. The colours are known to all parts: eyebrows have the colour of the hair.
    ArtNode ReadPart(ArtNode portrait, string kind, string[] words, Palette palette)
    {
        var name = $"{kind}/{words[0]}";
        if (!parts.TryGetValue(name, out var part))
            throw portrait.Fault(kind, $"there is no part '{name}'{Suggestion.For(name, parts.Keys)}");
        palette.Add(kind, [.. words.Skip(1).Select(word => portrait.Colour(kind, word))]);
        return part;
    }

    static Shape[] ReadShapes(IEnumerable<ArtNode> nodes) => [.. nodes.Select(Shape.Read)];
}
