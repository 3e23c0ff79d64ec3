using System.Reflection;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Boosts;

/// <summary>What a row of a table gives to the parameters of one kind of thing. Screens list the fields in the order in which they stand in the class.</summary>
public abstract class BoostsBaseDef<TParameter> where TParameter : struct, Enum
{
    // Looked up once: there is one such class for each kind of parameter.
    static (FieldInfo Field, TParameter Parameter)[]? members;

    Info[]? boosts;

    /// <summary>All parameters of the set, also those that the row says nothing about. They are read once: rows don't change.</summary>
    public Info[] GetAllBoosts() =>
        boosts ??= Array.ConvertAll(members ??= FindMembers(), member => new Info((BigDoubleBoostDef?)member.Field.GetValue(this), member.Parameter));

    public Info[] GetAllBoostsValid() => Array.FindAll(GetAllBoosts(), static info => info.Boost is { IsValid: true });

    /// <summary>The boost that stands for the whole set where there is room for one.</summary>
    public bool TryGetPrimaryBoost(out Info info)
    {
        var valid = GetAllBoostsValid();
        info = valid.FirstOrDefault();
        return valid.Length > 0;
    }

    /// <summary>Lets the boosts of the set act on an owner's parameters until the lifetime ends.</summary>
    public void ApplyTo(
        BoostCollection<TParameter> parameters, Lifetime lifetime, FormulaContext<BigDouble> ctx, BoostInfo info, Computed<bool>? enabled = null)
    {
        foreach (var (boost, parameter) in GetAllBoosts())
            parameters.RegisterBoost(lifetime, parameter, boost, ctx, info, enabled);
    }

    (FieldInfo, TParameter)[] FindMembers() =>
        [.. from field in GetType().GetFields() select (field, (TParameter)field.GetCustomAttribute<ParameterAttribute>()!.Parameter)];

    public readonly record struct Info(BigDoubleBoostDef? Boost, TParameter Parameter);
}
