using System.Runtime.CompilerServices;

namespace Velmora.DirtyDataEditor;

/// <summary>Makes the records, lists and dictionaries that tables fill.</summary>
public static class DirtyDataTypeActivator
{
    static readonly Dictionary<Type, Func<object>> activators = [];

    /// <summary>From now on a function makes the values of a type.</summary>
    public static void Register<T>(Func<T> factory) where T : class => activators[typeof(T)] = factory;

    // A class that can't be made without arguments begins with nothing in its fields.
    internal static object CreateInstance(Type type)
    {
        if (!activators.TryGetValue(type, out var create))
            activators[type] = create = type.GetConstructor(Type.EmptyTypes) != null
                ? () => Activator.CreateInstance(type)!
                : () => RuntimeHelpers.GetUninitializedObject(type);
        return create();
    }
}
