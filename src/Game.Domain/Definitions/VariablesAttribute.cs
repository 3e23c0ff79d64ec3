namespace Game.Domain.Definitions;

/// <summary>What formulas may read besides the names that all of them share: those of a column, or all of a table that compute amounts (not its conditions).</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field)]
public sealed class VariablesAttribute(string names) : Attribute
{
    public string[] Names => names.Split(' ');
}
