using System.Reflection;
using Velmora.Boosts;

namespace Game.Domain.Boosts;

/// What a row of a table gives to the parameters of one kind of thing. Screens list the fields in the order in which they stand in the class.
public abstract class BoostsBaseDef<TParameter> where TParameter : struct, Enum
{
    // Looked up once: there is one such class for each kind of parameter.
    static (FieldInfo Field, TParameter Parameter)[]? members;

    /// All parameters of the set, also those that the row says nothing about.
    public Info[] GetAllBoosts() =>
        Array.ConvertAll(members ??= FindMembers(), member => new Info((BigDoubleBoostDef?)member.Field.GetValue(this), member.Parameter));

    public Info[] GetAllBoostsValid() => Array.FindAll(GetAllBoosts(), static info => info.Boost is { IsValid: true });

    /// The boost that stands for the whole set where there is room for one.
    public bool TryGetPrimaryBoost(out Info info)
    {
        var boosts = GetAllBoostsValid();
        info = boosts.FirstOrDefault();
        return boosts.Length > 0;
    }

    (FieldInfo, TParameter)[] FindMembers() =>
        [.. from field in GetType().GetFields() select (field, (TParameter)field.GetCustomAttribute<ParameterAttribute>()!.Parameter)];

    public readonly record struct Info(BigDoubleBoostDef? Boost, TParameter Parameter);
}
