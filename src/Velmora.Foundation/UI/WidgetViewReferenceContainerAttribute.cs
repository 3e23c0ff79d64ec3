namespace Velmora.UI;

/// <summary>Marks a class that lists the views of a game, so that all of them can be found.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class WidgetViewReferenceContainerAttribute : Attribute;
