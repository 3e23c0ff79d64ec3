namespace Engine.ViewBinding;

/// <summary>Makes a binding class an attribute that every element of a view file can have.</summary>
/// <remarks>The attribute's value goes to one member of the class; the others are written as options, such as hold.delay="0.2". A member that wants an element or a behaviour gets the element with the attribute, or a behaviour on it, if nothing is written.</remarks>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ViewAttributeAttribute(string name, string member = "Source") : Attribute
{
    /// <summary>What view files call the attribute.</summary>
    public string Name => name;

    /// <summary>The member that gets its value.</summary>
    public string Member => member;
}
