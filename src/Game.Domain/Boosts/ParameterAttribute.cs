namespace Game.Domain.Boosts;

/// <summary>The parameter that a boost of a set applies to: a member of one of the parameter enumerations.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ParameterAttribute(object parameter) : Attribute
{
    public object Parameter => parameter;
}
