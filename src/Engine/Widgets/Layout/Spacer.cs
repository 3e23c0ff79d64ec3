namespace Engine.Widgets.Layout;

/// <summary>Keeps some room free.</summary>
public sealed class Spacer : Container
{
    /// <summary>Room of a width and a height.</summary>
    public Spacer(float width = 0, float height = 0) => (Width, Height) = (width, height);
}
