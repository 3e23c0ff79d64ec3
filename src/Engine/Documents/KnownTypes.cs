using System.Reflection;

namespace Engine.Documents;

/// <summary>Finds the classes that documents name, in every assembly of the game, so that none needs to be registered.</summary>
static class KnownTypes
{
    static readonly Assembly Engine = typeof(KnownTypes).Assembly;
    static readonly HashSet<Assembly> Searched = [];
    static readonly Dictionary<string, List<Type>> Types = [];

    /// <summary>The classes of a name that are of a kind: one, none, or several in different places.</summary>
    public static List<Type> Find(string name, Type kind)
    {
        if (!Types.ContainsKey(name))
            SearchNewAssemblies();
        return Types.TryGetValue(name, out var found) ? found.FindAll(type => type.IsAssignableTo(kind)) : [];
    }

    /// <summary>All classes of a kind.</summary>
    public static IEnumerable<Type> All(Type kind)
    {
        SearchNewAssemblies();
        return Types.Values.SelectMany(types => types).Where(type => type.IsAssignableTo(kind));
    }

    /// <summary>The names of all classes of a kind.</summary>
    public static IEnumerable<string> Names(Type kind) =>
        Types.Where(entry => entry.Value.Exists(type => type.IsAssignableTo(kind))).Select(entry => entry.Key);

    static void SearchNewAssemblies()
    {
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            Search(assembly);
    }

    static void Search(Assembly assembly)
    {
        if (!Searched.Add(assembly))
            return;
        var references = assembly.GetReferencedAssemblies();
        if (assembly != Engine && !references.Any(reference => reference.Name == Engine.GetName().Name))
            return;
        foreach (var type in assembly.GetTypes())
            if (type is { IsAbstract: false, IsGenericType: false })
                Add(type);
        // An assembly is loaded when its code first runs, but a scene may need its components before that.
        // The game's own assemblies are unsigned; those of the platform are not.
        foreach (var reference in references)
            if (reference.GetPublicKeyToken() is not { Length: > 0 })
                Search(Assembly.Load(reference));
    }

    static void Add(Type type)
    {
        if (!Types.TryGetValue(type.Name, out var sameName))
            Types[type.Name] = sameName = [];
        sameName.Add(type);
    }
}
