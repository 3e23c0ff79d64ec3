/*
 * Collects by reflection, once per theme, the names that view files may use, so a new element,
 * step, binding or function class needs no registration here. The tables are filled in the
 * constructor; only the element kinds are made later, when FindKind first meets their tag.
 */
using System.Reflection;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Sequences;
using Engine.Documents;
using Engine.Widgets;

namespace Engine.ViewBinding.Documents;

/// <summary>What every view file can use: elements and steps by their tags, bindings by their attributes, functions by their names.</summary>
sealed class ViewVocabulary
{
    readonly Dictionary<string, ElementKind> kinds = [];
    readonly Dictionary<string, Type> elements = [];
    readonly Dictionary<string, Type> steps = [];

    public ViewVocabulary(Theme theme)
    {
        Values = new ThemeValues(theme);
        foreach (var type in KnownTypes.All(typeof(Element)))
            elements[type.Name.ToLowerInvariant()] = type;
        // Set after the scan, so these tags win over any class whose lowercased name is the same.
        elements["box"] = elements["view"] = typeof(Element);
        elements["panel"] = typeof(ViewPanel);
        // Only steps with a public parameterless constructor get a tag. Without a
        // ViewTagAttribute, a class FadeStep would become "fade".
        foreach (var type in KnownTypes.All(typeof(SequenceStep)).Where(type => type.GetConstructor([]) != null))
            steps[type.GetCustomAttribute<ViewTagAttribute>()?.Name ?? type.Name.Replace("Step", "").ToLowerInvariant()] = type;
        // LoopBinder gives "loop" with the member "sequence". Two bindings that claim one
        // attribute name make ToDictionary throw.
        Bindings = KnownTypes.All(typeof(BindingBehaviour))
            .SelectMany(type => type.GetCustomAttributes<ViewAttributeAttribute>(), (type, attribute) => (attribute.Name, Type: type, attribute.Member))
            .ToDictionary(binding => binding.Name, binding => (binding.Type, char.ToLowerInvariant(binding.Member[0]) + binding.Member[1..]));
        // A lookup, since several classes may offer a function of the same name; an unknown name
        // gives an empty sequence.
        Functions = KnownTypes.All(typeof(ViewContext))
            .SelectMany(type => type.GetCustomAttributes<ViewFunctionAttribute>(), (type, attribute) => (attribute.Name, Type: type))
            .ToLookup(function => function.Name, function => function.Type);
    }

    public ThemeValues Values { get; }

    public IReadOnlyDictionary<string, (Type Type, string Member)> Bindings { get; }

    public ILookup<string, Type> Functions { get; }

    public IReadOnlyDictionary<string, Type> Steps => steps;

    public IEnumerable<string> Tags => elements.Keys;

    /// <summary>
    /// Null for an unknown tag, which is not remembered.
    /// </summary>
    public ElementKind? FindKind(string tag)
    {
        if (!kinds.TryGetValue(tag, out var kind) && elements.TryGetValue(tag, out var type))
            kinds[tag] = kind = new ElementKind(type, Values);
        return kind;
    }
}
