/*
 * Compiles one view file entirely within the constructor, so an instance that exists is finished
 * and is only read from. The root's class attribute decides the type of the blueprint, which the
 * text, part, behaviour and element compilers then share. Once elements and behaviours are in
 * place, the marked fields of that class are matched with parts, and the samples are read. A
 * mistake found here is thrown as a fault that points into the file.
 */
using System.Reflection;
using System.Xml.Linq;
using Engine.Assets;
using Engine.Documents;

namespace Engine.ViewBinding.Documents;

/// <summary>Turns a view file into a blueprint and checks every name and value on the way.</summary>
sealed class ViewCompiler
{
    readonly ViewFile file;
    readonly ViewBlueprint blueprint;
    readonly TextCompiler texts;
    readonly PartFinder parts;

    public ViewCompiler(ViewFile file, AssetStore assets, ViewVocabulary vocabulary)
    {
        this.file = file;
        blueprint = new ViewBlueprint(FindClass());
        texts = new TextCompiler(blueprint, vocabulary);
        parts = new PartFinder(blueprint);
        var behaviours = new BehaviourCompiler(blueprint, texts, parts, vocabulary.Values, assets);
        new ElementCompiler(blueprint, vocabulary, texts, behaviours, assets).CompileRoot(file);
        behaviours.Finish();
        // Has to follow the elements and behaviours, because the finder looks for parts in the
        // blueprint that they fill.
        foreach (var field in FieldsOfParts())
            CompilePart(field);
        Samples = [.. file.Root.Elements("sample").Select(CompileSample)];
    }

    public ViewBlueprint Blueprint => blueprint;

    public IReadOnlyList<ViewSample> Samples { get; }

    public IReadOnlyCollection<string> LocalizationKeys => texts.Keys;

    public IReadOnlyCollection<string> Events => texts.Events;

    Type FindClass()
    {
        if (file.Root.Name != "view")
            throw file.File.Fault(file.Root, $"the document should be a <view>, not a <{file.Root.Name}>");
        if (file.Root.Attribute("class") is not { } name)
            throw file.File.Fault(file.Root, "the view names no class; without one it can only be used as a part of other views");
        // One match is taken; none and several are both faults, so an ambiguous name is never
        // settled by picking the first.
        return KnownTypes.Find(name.Value, typeof(ViewContext)) switch
        {
            [var type] => type,
            [] => throw file.File.Fault(name, $"'{name.Value}' is no class of a view{Suggestion.For(name.Value, KnownTypes.Names(typeof(ViewContext)))}"),
            var several => throw file.File.Fault(name, $"'{name.Value}' may be {string.Join(" or ", several)}; one of them needs another name"),
        };
    }

    IEnumerable<FieldInfo> FieldsOfParts()
    {
        // Reflection on a class leaves out the private fields of its base classes, so the loop
        // climbs the chain itself. DeclaredOnly keeps an inherited field from turning up again at
        // each level.
        const BindingFlags flags = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var type = blueprint.Type; type != null; type = type.BaseType)
            foreach (var field in type.GetFields(flags))
                if (field.IsDefined(typeof(ViewPartAttribute)))
                    yield return field;
    }

    void CompilePart(FieldInfo field)
    {
        // An array field takes all matches: they are looked up once here, and the list is built
        // for each view. An empty result raises no fault here, unlike a missing single part, which
        // is accepted only if the field is declared nullable.
        if (field.FieldType.GetElementType() is { } itemType)
        {
            var items = parts.FindAll(itemType, field.Name);
            blueprint.Parts.Add((field, view => BehaviourCompiler.ListOf(itemType, items, view)));
        }
        else if (parts.Find(field.FieldType, field.Name) is { } part)
            blueprint.Parts.Add((field, part));
        else if (new NullabilityInfoContext().Create(field).WriteState != NullabilityState.Nullable)
            throw file.File.Fault(file.Root, $"{blueprint.Type.Name} needs a {field.FieldType.Name} named '{field.Name}'{Suggestion.For(field.Name, parts.Names)}");
    }

    // <sample name="locked" is_locked="true" lvl="120"> <view in="contentPanel" address="ui/Toggle" enabled="true"/> </sample>
    ViewSample CompileSample(XElement element)
    {
        var (name, values) = Split(element, "name");
        foreach (var value in values)
            texts.CheckVariable(value);
        return new ViewSample(name, Texts(values), [.. element.Elements("view").Select(CompileContent)]);
    }

    // What another view declares is checked when the sample is looked at: that view may have samples with this one.
    ViewSampleContent CompileContent(XElement element)
    {
        var (panel, others) = Split(element, "in");
        var address = others.Find(phrase => phrase.Name == "address").Text ?? throw file.File.Fault(element, "the view of a sample needs an address");
        var values = others.FindAll(phrase => phrase.Name != "address");
        // The address also serves as the nested sample's name, and views inside it are compiled
        // the same way to any depth.
        return new ViewSampleContent(panel, address, new ViewSample(address, Texts(values), [.. element.Elements("view").Select(CompileContent)]));
    }

    (string Value, List<Phrase> Others) Split(XElement element, string attribute)
    {
        // No parameters are passed, so a $name in a sample is a fault. Splitting name="locked"
        // is_locked="true" lvl="120" by "name" gives "locked" and the other two phrases; without
        // that attribute the value is an empty text.
        var phrases = new ViewFragment(file).Attributes(element);
        return (phrases.Find(phrase => phrase.Name == attribute).Text ?? "", phrases.FindAll(phrase => phrase.Name != attribute));
    }

    static List<(string Name, string Value)> Texts(List<Phrase> values) => values.ConvertAll(value => (value.Name, value.Text));
}
