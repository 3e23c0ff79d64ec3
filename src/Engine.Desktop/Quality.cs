namespace Engine.Desktop;

/// How much work a picture may cost. The numbers are known to the shaders.
public enum Quality
{
    /// For machines that draw without a graphics card.
    Low,
    Medium,
    High,
}
