using System.Text.RegularExpressions;
using System.Xml.Linq;
using Engine.Assets;

namespace Engine.ViewBinding.Documents;

/// <summary>A stretch of a view file with its parameters, which stand as $name in the file.</summary>
sealed partial class ViewFragment(ViewFile file, IReadOnlyDictionary<string, string>? parameters = null, ViewFragment? user = null, XElement? use = null)
{
    readonly IReadOnlyDictionary<string, string> parameters = parameters ?? new Dictionary<string, string>();

    public ViewFile File => file;

    /// <summary>The fragment with the "use" element that put this one in its place, or nothing.</summary>
    public ViewFragment? User => user;

    /// <summary>What stands inside that element and fills the slot.</summary>
    public IEnumerable<XElement> SlotContent => use?.Elements() ?? [];

    public bool IsInside(ViewFile other) => file == other || user != null && user.IsInside(other);

    public ViewFragment With(string parameter, string value) =>
        new(file, new Dictionary<string, string>(parameters) { [parameter] = value }, user, use);

    /// <summary>The attributes of an element. The text between its tags is the attribute "content".</summary>
    public List<Phrase> Attributes(XElement element)
    {
        var attributes = element.Attributes().Select(attribute => Read(attribute.Name.LocalName, attribute.Value, attribute)).ToList();
        var text = string.Concat(element.Nodes().OfType<XText>().Select(node => node.Value));
        if (!string.IsNullOrWhiteSpace(text))
            attributes.Add(Read("content", LineBreak().Replace(text.Trim(), " "), element));
        return attributes;
    }

    public Phrase Read(string name, string text, XObject where) => new(name, FillIn(text, where), file.File, where);

    public ContentException Fault(XObject where, string message) => file.File.Fault(where, message);

    string FillIn(string text, XObject where) => ParameterPattern().Replace(text, match => parameters.TryGetValue(match.Groups[1].Value, out var value)
        ? value
        : throw Fault(where, $"'{match}' has no value: it should be given by the <use> of this file, or by its <defaults>"));

    /// <summary>The parameters that a file mentions.</summary>
    public static IEnumerable<string> ParametersOf(XElement root) =>
        root.DescendantsAndSelf().Attributes().Select(attribute => attribute.Value)
            .Concat(root.DescendantNodes().OfType<XText>().Select(text => text.Value))
            .SelectMany(text => ParameterPattern().Matches(text)).Select(match => match.Groups[1].Value);

    [GeneratedRegex(@"\s*\n\s*")]
    private static partial Regex LineBreak();

    [GeneratedRegex(@"\$([a-z]\w*)")]
    private static partial Regex ParameterPattern();
}
