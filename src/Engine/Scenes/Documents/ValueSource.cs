namespace Engine.Scenes.Documents;

/// <summary>Where a value comes from each time its object is made.</summary>
abstract class ValueSource
{
    /// <summary>Whether every object may be given the very same value.</summary>
    public virtual bool IsShared => false;

    public abstract object? Make(SceneObject holder);

    /// <summary>Makes a shared value now, once and for all.</summary>
    public ValueSource Settle() => IsShared ? new FixedValue(Make(null!)) : this;
}

sealed class FixedValue(object? value) : ValueSource
{
    public override bool IsShared => true;

    public override object? Make(SceneObject holder) => value;
}

/// <summary>Another object of the document, or one of its components. The way there is the same wherever the document is used.</summary>
sealed class ReferenceValue(int up, int[] down, Func<SceneObject, object> part) : ValueSource
{
    public override object Make(SceneObject holder)
    {
        var found = holder;
        for (var i = 0; i < up; i++)
            found = found.Parent!;
        foreach (var child in down)
            found = found.Children[child];
        return part(found);
    }
}

/// <summary>A value with properties of its own. All objects share a struct or record; any other class may change, so each object gets its own.</summary>
sealed class PartValue(Type type, List<Setting> settings) : ValueSource
{
    public override bool IsShared =>
        (type.IsValueType || type.GetMethod("<Clone>$") != null) && settings.All(setting => setting.Value.IsShared);

    public override object Make(SceneObject holder)
    {
        var made = Activator.CreateInstance(type, nonPublic: true)!;
        foreach (var setting in settings)
            setting.Apply(made, holder);
        return made;
    }
}

/// <summary>The items of a list or an array.</summary>
sealed class ItemsValue(Type listType, Type itemType, List<ValueSource> items) : ValueSource
{
    public override bool IsShared => listType.IsInterface && items.All(item => item.IsShared);

    public override object Make(SceneObject holder)
    {
        var array = Array.CreateInstance(itemType, items.Count);
        for (var i = 0; i < items.Count; i++)
            array.SetValue(items[i].Make(holder), i);
        return listType.IsAssignableFrom(array.GetType()) ? array : Activator.CreateInstance(listType, array)!;
    }

    /// <summary>The type of the items, if a type is a list that documents can fill: List, IReadOnlyList or an array.</summary>
    public static Type? ItemTypeOf(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        var isList = type.IsGenericType && (type.GetGenericTypeDefinition() == typeof(List<>) || type.GetGenericTypeDefinition() == typeof(IReadOnlyList<>));
        return isList ? type.GetGenericArguments()[0] : null;
    }
}
