namespace Velmora;

/// <summary>A service fills this field when its object is created by injection.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InjectAttribute : Attribute;
