using System.Reflection;

namespace Velmora.DirtyDataEditor;

/// <summary>A field of a record class that is read from tables.</summary>
sealed class DirtyDataPropertyDefinition(FieldInfo member, DDEAttribute declaration, int index)
{
    readonly object? defaultValue = GetDefault(member.FieldType, declaration);

    public int Index => index;

    public string Key => declaration.Key;

    public bool IsOptional => declaration.HasDefaultValue;

    public DirtyDataParserBase Parser { get; } = DirtyDataParsers.Get(member.FieldType);

    public void SetValue(object record, object? value) => member.SetValue(record, value);

    public void SetDefault(object record) => SetValue(record, defaultValue is DDE.Empty ? CreateEmpty() : defaultValue);

    /// <summary>The key and the type as messages name them: "tags(List&lt;String&gt;)".</summary>
    public override string ToString() => $"{Key}({GetNiceName(member.FieldType)})";

    static object? GetDefault(Type type, DDEAttribute declaration) =>
        declaration is { HasDefaultValue: true, DefaultValue: null } && type.IsValueType && Nullable.GetUnderlyingType(type) == null
            ? throw new InvalidCastException($"Cannot cast from '' to '{type.Name}'")
            : DirtyDataParsers.Get(type).CastValue(declaration.DefaultValue);

    // An empty value is read as if the table had it.
    object CreateEmpty()
    {
        var empty = new DirtyDataStringBuffer(Parser is ListParser ? "[]" : "{}");
        return Parser.ParseValue(ref empty);
    }

    static string GetNiceName(Type type) => type.IsGenericType
        ? $"{type.Name.Split('`')[0]}<{string.Join(',', type.GetGenericArguments().Select(GetNiceName))}>"
        : type.Name;
}
