/*
 * Maps the attribute names of one tag to setters on an element class, found by reflection over its
 * public members. The constructor picks the class's constructor and arguments once, and Make
 * reuses them for further elements. Find looks among the common attributes first, then in a cache
 * that it fills on demand: NameOf decides which member answers to a name, and AttributeOf turns
 * that member into a typed attribute. The theme supplies the constructor arguments and the readers
 * for member values.
 */
using System.Reflection;
using Engine.Canvas;
using Engine.Canvas.Pictures;

namespace Engine.ViewBinding.Documents;

/// <summary>One tag of view files: how its elements are made, and what can be set on them.</summary>
sealed class ElementKind
{
    static readonly Dictionary<string, ElementAttribute> Common = new()
    {
        ["at"] = new ValueAttribute<Element, Place>(Place.Read, Place.Set),
        ["size"] = new ValueAttribute<Element, (Extent, Extent)>(ReadSize, static (element, size) => (element.Width, element.Height) = size),
        ["pad"] = new ValueAttribute<Element, Edges>(ValueReader.For<Edges>(), static (element, edges) => element.Padding = edges),
        ["show"] = new ValueAttribute<Element, bool>(ValueReader.For<bool>(), static (element, isShown) => element.IsShown = isShown),
    };

    // Properties without an attribute of their own name: the common attributes set them, or they measure upwards.
    static readonly HashSet<string> Hidden =
    [
        nameof(Element.Anchor), nameof(Element.Pivot), nameof(Element.Position), nameof(Element.IsFree), nameof(Element.Width), nameof(Element.Height),
        nameof(Element.Padding), nameof(Element.IsShown), nameof(Element.Shift), nameof(Element.ContentShift), nameof(Element.CanvasPosition),
    ];

    readonly ThemeValues theme;
    readonly ConstructorInvoker constructor;
    readonly object?[] arguments;
    /// <summary>
    /// A null value records that a name was looked up and not found, so the members aren't searched
    /// for it again.
    /// </summary>
    readonly Dictionary<string, ElementAttribute?> attributes = [];

    public ElementKind(Type type, ThemeValues theme)
    {
        (Type, this.theme) = (type, theme);
        // The first public constructor counts. Its parameters must be of types that theme.Default
        // knows, otherwise an InvalidOperationException stops the kind from being made.
        var found = type.GetConstructors()[0];
        arguments = [.. found.GetParameters().Select(parameter => theme.Default(parameter.ParameterType))];
        constructor = ConstructorInvoker.Create(found);
    }

    public Type Type { get; }

    public IEnumerable<string> AttributeNames => Common.Keys.Concat(Type.GetMembers().Select(NameOf).OfType<string>());

    public Element Make() => (Element)constructor.Invoke(arguments.AsSpan())!;

    public ElementAttribute? Find(string name)
    {
        // Common names win over a member that would answer to the same name.
        if (Common.TryGetValue(name, out var common))
            return common;
        if (!attributes.TryGetValue(name, out var attribute))
            attributes[name] = attribute = Array.Find(Type.GetMembers(), member => NameOf(member) == name) is { } member ? AttributeOf(member) : null;
        return attribute;
    }

    // A property that can be set, or a method such as SetContent that takes a text without making a string of it.
    static string? NameOf(MemberInfo member) => member switch
    {
        PropertyInfo { SetMethod.IsPublic: true } when !Hidden.Contains(member.Name) => WithSmallLetter(member.Name),
        MethodInfo { IsStatic: false, IsSpecialName: false } method when method.Name.StartsWith("Set", StringComparison.Ordinal)
            && method.GetParameters() is [{ } parameter] && parameter.ParameterType == typeof(ReadOnlySpan<char>) => WithSmallLetter(method.Name[3..]),
        _ => null,
    };

    static string WithSmallLetter(string name) => char.ToLowerInvariant(name[0]) + name[1..];

    static (Extent Width, Extent Height) ReadSize(ReadOnlySpan<char> text)
    {
        // One range more than a size may have, so that a third word shows in the count and ends in
        // the exception. "50%" gives 50% both ways, "100 *" a width of 100 and a height of *.
        Span<Range> words = stackalloc Range[3];
        return ValueReader.Words(text, words) switch
        {
            1 when ValueReader.Extent(text) is var both => (both, both),
            2 => (ValueReader.Extent(text[words[0]]), ValueReader.Extent(text[words[1]])),
            _ => throw new FormatException("a width and a height, each a number, * for all, *-16, 50% or auto"),
        };
    }

    ElementAttribute AttributeOf(MemberInfo member)
    {
        // NameOf lets only two sorts of members through, settable properties and Set methods with
        // one parameter, so the cast holds and parameter 0 exists.
        var setter = (member as PropertyInfo)?.SetMethod ?? (MethodInfo)member;
        var value = setter.GetParameters()[0].ParameterType;
        // The types are known only at run time, so the generic method is closed here. It takes the
        // declaring class, not Type: an inherited setter gets a delegate for the base class, which
        // accepts derived elements too.
        var method = value == typeof(ReadOnlySpan<char>)
            ? typeof(ElementKind).GetMethod(nameof(TextSetter), BindingFlags.NonPublic | BindingFlags.Instance)!.MakeGenericMethod(setter.DeclaringType!)
            : typeof(ElementKind).GetMethod(nameof(ValueSetter), BindingFlags.NonPublic | BindingFlags.Instance)!.MakeGenericMethod(setter.DeclaringType!, value);
        return (ElementAttribute)method.Invoke(this, [setter])!;
    }

    /// <summary>
    /// TElement is the class that declares the setter, so the picture check also covers classes
    /// that inherit the setter from Picture.
    /// </summary>
    TextAttribute<TElement> TextSetter<TElement>(MethodInfo setter) where TElement : Element =>
        new(setter.CreateDelegate<Action<TElement, ReadOnlySpan<char>>>(), typeof(TElement) == typeof(Picture) ? theme.CheckPicture : null);

    ValueAttribute<TElement, TValue> ValueSetter<TElement, TValue>(MethodInfo setter) where TElement : Element =>
        new(theme.ReaderFor<TValue>(), setter.CreateDelegate<Action<TElement, TValue>>());
}
