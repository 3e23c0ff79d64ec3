using System.Reflection;

namespace Velmora.Install;

/// <summary>What creation by injection needs to know of a class; looked up once.</summary>
sealed class TypeDescription
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<Type, TypeDescription> Known = [];

    readonly ConstructorInfo[] constructors;

    TypeDescription(Type type)
    {
        Type = type;
        constructors = type.GetConstructors();
        Fields = [.. FindFields(type)];
    }

    public Type Type { get; }

    /// <summary>The marked fields: all of the class's own, then those of its bases that are not private, nearest base first.</summary>
    public IReadOnlyList<FieldInfo> Fields { get; }

    public ConstructorInfo Constructor => constructors.Length switch
    {
        0 => throw new InvalidOperationException($"Type '{Type.FullName}' has not public constructor"),
        1 => constructors[0],
        _ => throw new InvalidOperationException($"Type '{Type.FullName}' must contains a single public constructor"),
    };

    public static TypeDescription Of(Type type)
    {
        if (!Known.TryGetValue(type, out var description))
            Known.Add(type, description = new TypeDescription(type));
        return description;
    }

    static IEnumerable<FieldInfo> FindFields(Type type)
    {
        for (var level = type; level != null; level = level.BaseType)
            foreach (var field in level.GetFields(Own).OrderBy(field => field.MetadataToken))
                if (field.IsDefined(typeof(InjectAttribute)) && (level == type || !field.IsPrivate))
                    yield return field;
    }
}
