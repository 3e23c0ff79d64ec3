using System.Xml.Linq;
using Engine.Assets;
using Engine.Canvas;
using Engine.Documents;

namespace Engine.ViewBinding.Documents;

/// <summary>Walks through a view file from tag to tag and notes the elements with everything that is set on them.</summary>
sealed class ElementCompiler(ViewBlueprint blueprint, ViewVocabulary vocabulary, TextCompiler texts, BehaviourCompiler behaviours, AssetStore assets)
{
    static readonly Type[] FittingKinds = [typeof(Text), typeof(Row), typeof(Column), typeof(Grid)];

    public void CompileRoot(ViewFile file)
    {
        var fragment = new ViewFragment(file);
        CompileElement(file.Root, fragment, parent: -1, fragment.Attributes(file.Root).FindAll(attribute => attribute.Name != "class"));
    }

    void CompileElement(XElement element, ViewFragment fragment, int parent, List<Phrase> attributes)
    {
        var tag = element.Name.LocalName;
        var kind = vocabulary.FindKind(tag) ?? throw fragment.Fault(element, $"there is no <{tag}>{Suggestion.For(tag, vocabulary.Tags)}");
        var place = blueprint.Elements.Count;
        var made = new ElementBlueprint(kind, parent);
        blueprint.Elements.Add(made);
        made.Settings.Add(DefaultSize(kind.Type, parent, isHung: attributes.Exists(attribute => attribute.Name == "at")));
        foreach (var attribute in attributes)
            CompileAttribute(place, attribute, attributes);
        foreach (var child in element.Elements())
            CompileChild(child, fragment, place);
    }

    void CompileChild(XElement child, ViewFragment fragment, int parent)
    {
        var tag = child.Name.LocalName;
        switch (tag)
        {
            case "use":
                CompileUse(child, fragment, parent);
                break;
            case "slot":
                foreach (var inner in fragment.SlotContent)
                    CompileChild(inner, fragment.User!, parent);
                break;
            case "repeat":
                CompileRepeat(child, fragment, parent);
                break;
            case "sequence":
                CompileSequence(child, fragment, parent);
                break;
            case "sample" or "defaults" when child.Parent == fragment.File.Root:
                break;
            case var _ when char.IsUpper(tag[0]):
                CompileBehaviour(child, fragment, parent);
                break;
            default:
                CompileElement(child, fragment, parent, fragment.Attributes(child));
                break;
        }
    }

    // <use view="ui/Kit/Popup" title="#SETTINGS" size="900 1200">...</use>
    void CompileUse(XElement use, ViewFragment fragment, int parent)
    {
        var attributes = fragment.Attributes(use);
        var address = attributes.Find(attribute => attribute.Name == "view");
        if (address == default)
            throw fragment.Fault(use, "<use> needs the address of a view file in 'view'");
        if (assets.WhyNot(typeof(ViewFile), address.Text) is { } reason)
            throw address.Fault(reason);
        var part = assets.Load<ViewFile>(address.Text);
        if (part.Root.Attribute("class") != null)
            throw address.Fault($"'{address.Text}' has a class of its own; show it in a <panel>");
        if (fragment.IsInside(part))
            throw address.Fault($"'{address.Text}' contains itself");

        var known = ViewFragment.ParametersOf(part.Root).ToHashSet();
        var parameters = part.Root.Elements("defaults").Attributes().ToDictionary(attribute => attribute.Name.LocalName, attribute => attribute.Value);
        foreach (var attribute in attributes)
            if (known.Contains(attribute.Name))
                parameters[attribute.Name] = attribute.Text;
        // Attributes that are no parameters go to the part's own root.
        var inner = new ViewFragment(part, parameters, fragment, use);
        var own = attributes.Where(attribute => attribute.Name != "view" && !known.Contains(attribute.Name)).ToList();
        own.InsertRange(0, inner.Attributes(part.Root).Where(attribute => !own.Exists(other => other.Name == attribute.Name)));
        CompileElement(part.Root, inner, parent, own);
    }

    // <repeat times="5"><box name="star$index"/></repeat>
    void CompileRepeat(XElement repeat, ViewFragment fragment, int parent)
    {
        if (fragment.Attributes(repeat) is not [{ Name: "times" } written] || !int.TryParse(written.Text, out var times))
            throw fragment.Fault(repeat, "<repeat> needs a whole number in 'times' and nothing else");
        for (var i = 0; i < times; i++)
            foreach (var child in repeat.Elements())
                CompileChild(child, fragment.With("index", i.ToString()), parent);
    }

    // <sequence name="appear"><tween element="title" seconds="0.3" scale="2.2 1" ease="back"/></sequence>
    void CompileSequence(XElement element, ViewFragment fragment, int parent)
    {
        if (fragment.Attributes(element) is not [{ Name: "name" } name])
            throw fragment.Fault(element, "<sequence> needs a 'name' and nothing else");
        var sequence = new SequenceBlueprint(parent, name.Text);
        blueprint.Behaviours.Add(sequence);
        foreach (var step in element.Elements())
        {
            var tag = step.Name.LocalName;
            if (!vocabulary.Steps.TryGetValue(tag, out var type))
                throw fragment.Fault(step, $"there is no step <{tag}>{Suggestion.For(tag, vocabulary.Steps.Keys)}");
            behaviours.AddStep(sequence, type, fragment.Read(tag, "", step), fragment.Attributes(step));
        }
    }

    void CompileBehaviour(XElement element, ViewFragment fragment, int parent)
    {
        var name = element.Name.LocalName;
        if (KnownTypes.Find(name, typeof(ElementBehaviour)) is not [var type])
            throw fragment.Fault(element, $"'{name}' is no behaviour{Suggestion.For(name, KnownTypes.Names(typeof(ElementBehaviour)))}");
        behaviours.Add(parent, type, fragment.Read(name, "", element), fragment.Attributes(element));
    }

    void CompileAttribute(int place, Phrase phrase, List<Phrase> all)
    {
        var element = blueprint.Elements[place];
        if (phrase.Name == "name")
            element.Name = phrase.Text;
        if (phrase.Name.IndexOf('.') is > 0 and var dot)
        {
            if (!all.Exists(other => other.Name == phrase.Name[..dot]))
                throw phrase.Fault($"'{phrase.Name}' belongs to '{phrase.Name[..dot]}', which the element does not have");
        }
        else if (element.Kind.Find(phrase.Name) is { } attribute)
            SetAttribute(place, attribute, phrase);
        else if (vocabulary.Bindings.TryGetValue(phrase.Name, out var binding))
        {
            var options = all.Where(other => other.Name.StartsWith(phrase.Name + ".", StringComparison.Ordinal));
            behaviours.Add(place, binding.Type, phrase,
                [phrase with { Name = binding.Member }, .. options.Select(option => option with { Name = option.Name[(phrase.Name.Length + 1)..] })]);
        }
        else
        {
            var known = element.Kind.AttributeNames.Concat(vocabulary.Bindings.Keys);
            throw phrase.Fault($"{element.Kind.Type.Name} has no '{phrase.Name}'{Suggestion.For(phrase.Name, known)}");
        }
    }

    void SetAttribute(int place, ElementAttribute attribute, Phrase phrase)
    {
        var template = texts.Read(phrase, attribute.IsText);
        if (template.FixedText is { } text)
        {
            blueprint.Elements[place].Settings.Add(phrase.Read(() => attribute.Fix(text)));
            return;
        }
        phrase.Read(() => attribute.Check(template));
        blueprint.Behaviours.Add(new AttributeBlueprint(place, attribute, template, phrase));
    }

    // Texts and stacks fit their content where they hang, and so does everything in a line along its way. Everything else fills its parent.
    Action<Element> DefaultSize(Type kind, int parent, bool isHung)
    {
        var line = parent < 0 || isHung ? null : blueprint.Elements[parent].Kind.Type;
        var isFitting = isHung ? FittingKinds.Contains(kind) : line == typeof(Grid);
        var width = isFitting || line == typeof(Row) ? Extent.Content : Extent.Full;
        var height = isFitting || line == typeof(Column) || line == typeof(Scroll) ? Extent.Content : Extent.Full;
        return element => (element.Width, element.Height) = (width, height);
    }
}
