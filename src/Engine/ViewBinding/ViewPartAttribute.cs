namespace Engine.ViewBinding;

/// <summary>Marks a field of a view's class that is filled with the element of that name, with a behaviour on it, or with the sequence of that name. An array gets all elements of the name.</summary>
/// <remarks>The view file must have the part, unless the field's type is nullable.</remarks>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ViewPartAttribute : Attribute;
