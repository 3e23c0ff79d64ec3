namespace Engine.Widgets.Layout;

/// <summary>Keeps some room free.</summary>
public sealed class Spacer : Container
{
    /// <summary>Room of a width and a height.</summary>
    public Spacer(float width = 0, float height = 0) => (Width, Height) = (width, height);

    /// <summary>Several of one size, as a grid has them at its end.</summary>
    public static IEnumerable<Widget> Repeat(int count, float width, float height) =>
        Enumerable.Range(0, Math.Max(0, count)).Select(_ => new Spacer(width, height));
}
