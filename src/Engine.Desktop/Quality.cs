namespace Engine.Desktop;

/// <summary>How much work a picture may cost. The numbers are known to the shaders.</summary>
public enum Quality
{
    /// <summary>For machines that draw without a graphics card.</summary>
    Low,
    Medium,
    High,
}
