/*
 * Turns the attributes on a record class and its fields into a definition that parsers use to find
 * properties by key and to pick the class of a polymorphic record. Get builds a definition on
 * first request and keeps it in a static dictionary; Initialize only does this ahead of time for
 * the marked classes. GetKind goes from a base class to the class that a value names, through a
 * map that FindKinds fills, and then through Get again for that class's definition.
 */
using System.Reflection;

namespace Velmora.DirtyDataEditor;

/// <summary>What a record class declares about its place in tables.</summary>
sealed class DirtyDataTypeDefinition
{
    static readonly Dictionary<Type, DirtyDataTypeDefinition> definitions = [];

    /// <summary>
    /// Maps a type field's value to the class declared for it under this base; empty until GetKind
    /// first misses.
    /// </summary>
    readonly Dictionary<string, Type> kinds = [];

    DirtyDataTypeDefinition(Type type)
    {
        if (!type.IsDefined(typeof(DDEObjectAttribute), inherit: false))
            throw new DirtyDataParseException($"Type '{type.FullName}' not marked as [DDEObject]");
        Type = type;
        PolymorphicField = type.GetCustomAttribute<DDEBaseAttribute>()?.TypeField;

        var properties = new List<DirtyDataPropertyDefinition>();
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            // A field without the attribute gets no definition, so Find returns null for its name.
            if (field.GetCustomAttribute<DDEAttribute>() is not { } declaration)
                continue;
            if (properties.Exists(property => property.Key == declaration.Key))
                throw new DirtyDataParseException(
                    $"Name collision found between '{declaration.Key}' and '{declaration.Key}' in type '{type.FullName}'. Please rename one of this properties");
            // The count before adding is the property's position in Properties: 0 for the first, 1
            // for the second.
            properties.Add(new DirtyDataPropertyDefinition(field, declaration, properties.Count));
        }
        Properties = [.. properties];
    }

    public Type Type { get; }

    public string Name => Type.Name;

    public DirtyDataPropertyDefinition[] Properties { get; }

    /// <summary>The key that says of which class a record is, when the class stands for several.</summary>
    public string? PolymorphicField { get; }

    /// <summary>Learns all record classes of these assemblies, before the first table is read.</summary>
    public static void Initialize(IEnumerable<Assembly> assemblies)
    {
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => type.IsDefined(typeof(DDEObjectAttribute), inherit: false)))
            Get(type);
    }

    public static DirtyDataTypeDefinition Get(Type type)
    {
        // The constructor runs before the store, so a class that it rejects is not kept and fails
        // again at the next request.
        if (!definitions.TryGetValue(type, out var definition))
            definitions[type] = definition = new DirtyDataTypeDefinition(type);
        return definition;
    }

    public DirtyDataPropertyDefinition? Find(ReadOnlySpan<char> key)
    {
        // Compares character by character, so case matters, and makes no string of the key.
        foreach (var property in Properties)
            if (key.SequenceEqual(property.Key))
                return property;
        return null;
    }

    /// <summary>The class of the records whose first property has this value.</summary>
    public DirtyDataTypeDefinition GetKind(string typeFieldValue)
    {
        // An assembly loads when it is first needed, so new classes may have come since the last search.
        if (!kinds.ContainsKey(typeFieldValue))
            FindKinds();
        // The class found must carry [DDEObject] as well, or Get throws.
        return kinds.TryGetValue(typeFieldValue, out var kind)
            ? Get(kind)
            : throw new DirtyDataParseException($"Polymorphic type not found: baseType = {Type.FullName}, name={typeFieldValue}", PolymorphicField!);
    }

    void FindKinds()
    {
        var foundation = typeof(DDEImplAttribute).Assembly;
        // Using the attribute takes a reference to this assembly, so others are skipped. This one
        // doesn't reference itself and is let in by the first test.
        var dependants = AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => assembly == foundation || assembly.GetReferencedAssemblies().Any(name => name.Name == foundation.GetName().Name));
        // A subclass that names another base in its attribute is passed over. TryAdd lets a
        // repeated search meet known classes again without an error; of two classes with the same
        // value the first one found stays.
        foreach (var type in dependants.SelectMany(assembly => assembly.GetTypes()).Where(type => type.IsSubclassOf(Type)))
            if (type.GetCustomAttribute<DDEImplAttribute>(inherit: false) is { } declaration && declaration.BaseType == Type)
                kinds.TryAdd(declaration.TypeFieldValue, type);
    }

    public DirtyDataParseException UnknownProperty(ReadOnlySpan<char> key) => new($"Unknown property '{key}' in '{Name}'", key.ToString());

    public DirtyDataParseException MissingProperty(DirtyDataPropertyDefinition property) =>
        new($"Missing required property '{property.Key}' in '{Name}'", property.Key);
}
