namespace Game.Domain.Definitions;

/// <summary>A column names rows of a table, members of an enumeration, or constants of a group. A group of constants names rows that the code relies on.
/// Where a column holds amounts by key, the keys are meant; a text may name several, with ";" between them.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class KeyOfAttribute(params Type[] owners) : Attribute
{
    /// <summary>One of them has to know the name.</summary>
    public Type[] Owners => owners;
}
