namespace Engine.ViewBinding;

/// <summary>What view files call a step of a sequence. Without it that is the name of its class without "Step", in small letters.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ViewTagAttribute(string name) : Attribute
{
    /// <summary>The tag.</summary>
    public string Name => name;
}
