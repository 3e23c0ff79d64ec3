using Engine.Canvas;

namespace Engine.ViewBinding.Documents;

/// <summary>Where an element hangs: "tr -8 8" is the parent's upper right corner, and from there 8 to the left and 8 down.</summary>
readonly record struct Place(Vector2 Corner, Vector2 Position)
{
    public static Place Read(ReadOnlySpan<char> text)
    {
        Span<Range> words = stackalloc Range[4];
        var count = ValueReader.Words(text, words);
        if (count is not (1 or 3))
            throw new FormatException("a corner or side, perhaps with a way to the right and down, such as \"tr -8 8\"");
        // View files measure downwards, the canvas upwards.
        var position = count == 1 ? Vector2.Zero : new Vector2(ValueReader.Number(text[words[1]]), -ValueReader.Number(text[words[2]]));
        return new Place(ValueReader.Corner(text[words[0]]), position);
    }

    public static void Set(Element element, Place place)
    {
        element.IsFree = true;
        element.Anchor = place.Corner;
        element.Pivot = place.Corner;
        element.Position = place.Position;
        element.Origin ??= new Vector2(0.5f);
    }
}
