using System.Reflection;

namespace Velmora.DirtyDataEditor;

/// <summary>A field of a record class that is read from tables.</summary>
sealed class DirtyDataPropertyDefinition
{
    readonly FieldInfo member;
    readonly object? defaultValue;

    public DirtyDataPropertyDefinition(FieldInfo field, DDEAttribute declaration, int index)
    {
        member = field;
        Index = index;
        Key = declaration.Key;
        IsOptional = declaration.HasDefaultValue;
        Parser = DirtyDataParsers.Get(Type);
        defaultValue = Parser.CastValue(declaration.DefaultValue);
    }

    public int Index { get; }

    public string Key { get; }

    public bool IsOptional { get; }

    public DirtyDataParserBase Parser { get; }

    public Type Type => member.FieldType;

    public void SetValue(object record, object? value) => member.SetValue(record, value);

    public void SetDefault(object record) => SetValue(record, defaultValue is DDE.Empty ? CreateEmpty() : defaultValue);

    /// <summary>The name of a type as it is written in code, such as "List&lt;Int32&gt;".</summary>
    public static string GetNiceName(Type type) => type.IsGenericType
        ? $"{type.Name.Split('`')[0]}<{string.Join(',', type.GetGenericArguments().Select(GetNiceName))}>"
        : type.Name;

    // An empty value is read as if the table had it.
    object CreateEmpty()
    {
        var empty = new DirtyDataStringBuffer(Parser is ListParser ? "[]" : "{}");
        return Parser.ParseValue(ref empty);
    }
}
