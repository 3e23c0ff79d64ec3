namespace Engine.ViewBinding;

/// <summary>A named event between a view file and the code behind it.</summary>
public abstract class ViewEventBase
{
    /// <summary>What view files call it.</summary>
    public string Name { get; set; } = "";

    /// <summary>What offers it.</summary>
    public ViewContext? Owner { get; set; }
}
