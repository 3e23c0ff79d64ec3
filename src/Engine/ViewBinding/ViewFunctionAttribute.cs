namespace Engine.ViewBinding;

/// <summary>Makes an adapter a function of view files, as in {ratio(hp, max_hp)}. Its members are the parameters in the order in which they are declared.</summary>
/// <remarks>Several adapters may share a name; the kinds of the arguments decide between them.</remarks>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ViewFunctionAttribute(string name) : Attribute
{
    /// <summary>What view files call the function.</summary>
    public string Name => name;
}
