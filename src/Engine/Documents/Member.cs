using System.Collections;
using System.Reflection;
using Engine.Scenes;

namespace Engine.Documents;

/// <summary>A property or field that documents can set.</summary>
sealed class Member
{
    static readonly Dictionary<Type, Dictionary<string, Member>> Known = [];

    readonly MemberInfo info;
    readonly Member? inside;

    Member(MemberInfo info, Member? inside)
    {
        this.info = info;
        this.inside = inside;
        var type = info is PropertyInfo property ? property.PropertyType : ((FieldInfo)info).FieldType;
        Type = Nullable.GetUnderlyingType(type) ?? type;
        Name = char.ToLowerInvariant(info.Name[0]) + info.Name[1..];
    }

    /// <summary>The member as documents write it.</summary>
    public string Name { get; }

    public Type Type { get; }

    public Type DeclaringType => info.DeclaringType!;

    /// <summary>Where the member stands in the code of its type: what is inherited comes first.</summary>
    public (int Depth, int Place) Order
    {
        get
        {
            var depth = 0;
            for (var type = DeclaringType; type.BaseType != null; type = type.BaseType)
                depth++;
            return (depth, info.MetadataToken);
        }
    }

    /// <summary>Whether documents may leave it out, because it is nullable.</summary>
    public bool IsOptional
    {
        get
        {
            var context = new NullabilityInfoContext();
            return (info is PropertyInfo property ? context.Create(property) : context.Create((FieldInfo)info)).WriteState == NullabilityState.Nullable;
        }
    }

    /// <summary>What can be set on a type, by names with a small first letter.</summary>
    public static IReadOnlyDictionary<string, Member> Of(Type type)
    {
        if (Known.TryGetValue(type, out var members))
            return members;
        members = [];
        Collect(type, null, members);
        return Known[type] = members;
    }

    public void Set(object target, object? value)
    {
        if (inside == null)
        {
            Write(target, value);
            return;
        }
        var holder = inside.Read(target)!; // a struct comes out as a copy
        Write(holder, value);
        inside.Write(target, holder);
    }

    static void Collect(Type type, Member? inside, Dictionary<string, Member> members)
    {
        Member? provided = null;
        foreach (var info in type.GetMembers(BindingFlags.Instance | BindingFlags.Public))
        {
            if (!CanSet(info))
                continue;
            var member = new Member(info, inside);
            if (info.DeclaringType is { IsGenericType: true } declaring && declaring.GetGenericTypeDefinition() == typeof(Provider<>))
                provided = member;
            else
                members.TryAdd(member.Name, member);
        }
        // A provider's component is written as if its fields were the provider's own.
        if (provided != null)
            Collect(provided.Type, provided, members);
    }

    static bool CanSet(MemberInfo info) => info switch
    {
        FieldInfo field => !field.IsInitOnly,
        PropertyInfo property => property.GetIndexParameters().Length == 0 && (property.SetMethod is { IsPublic: true } || IsFilled(property)),
        _ => false,
    };

    // A list without a setter is emptied and filled instead.
    static bool IsFilled(PropertyInfo property) =>
        property.SetMethod == null && property.PropertyType.IsGenericType && property.PropertyType.GetGenericTypeDefinition() == typeof(List<>);

    object? Read(object target) => info is PropertyInfo property ? property.GetValue(target) : ((FieldInfo)info).GetValue(target);

    void Write(object target, object? value)
    {
        if (info is FieldInfo field)
            field.SetValue(target, value);
        else if (info is PropertyInfo { CanWrite: true } property)
            property.SetValue(target, value, BindingFlags.DoNotWrapExceptions, null, null, null);
        else
        {
            var list = (IList)Read(target)!;
            list.Clear();
            foreach (var item in (IEnumerable)value!)
                list.Add(item);
        }
    }
}
