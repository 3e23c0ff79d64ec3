using System.Numerics;
using Engine.Canvas;

namespace Engine.Tests.Elements;

/// <summary>Elements of known size and place.</summary>
static class Box
{
    public static Element Sized(float width, float height) => new() { Width = width, Height = height };

    /// <summary>An element at a place counted from the canvas's lower left corner.</summary>
    public static Element At(float left, float bottom, float width, float height) => new()
    {
        Width = width,
        Height = height,
        Anchor = Vector2.Zero,
        Pivot = Vector2.Zero,
        Position = new Vector2(left, bottom),
    };

    /// <summary>Where an element stands in its parent, as one writes it down: from the left, from the top, width, height.</summary>
    public static string Place(Element element) =>
        FormattableString.Invariant($"{element.Frame.Left:0.#} {element.Parent!.Frame.Height - element.Frame.Top:0.#} {element.Frame.Width:0.#} {element.Frame.Height:0.#}");
}
