namespace Game.Domain.Definitions;

/// <summary>A column names rows of a table, members of an enumeration, or constants of a group. A group of constants names rows that the code relies on.
/// Where a column holds amounts by key, the keys are meant; a text may name several, with ";" between them.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class KeyOfAttribute(params Type[] owners) : Attribute
{
    /// <summary>The places where the name may stand. One of them must have it.</summary>
    public Type[] Owners => owners;
}
