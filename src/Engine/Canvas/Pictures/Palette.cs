using System.Globalization;
using Engine.Canvas.Art;
using Engine.Drawing;

namespace Engine.Canvas.Pictures;

/// <summary>The colours that the shapes of one picture can name.</summary>
// A colour is written as "#FFD23E" or by its name, then, if wanted, how much lighter or darker it is and how solid:
// "hair", "hair+.35", "hair-.2", "white@.5".
sealed class Palette(string owner)
{
    static readonly Colour Night = new(0x10, 0x10, 0x3A);
    static readonly char[] Marks = ['+', '-', '@'];

    readonly Dictionary<string, Colour> colours = new() { ["ink"] = Theme.Ink, ["white"] = Colour.White };

    /// <summary>The name of the picture.</summary>
    public string Owner => owner;

    public IEnumerable<string> Names => colours.Keys;

    /// <summary>The first colour gets the name itself, the next ones "name2", "name3" and so on.</summary>
    public void Add(string name, Colour[] added)
    {
        for (var i = 0; i < added.Length; i++)
            colours[i == 0 ? name : $"{name}{i + 1}"] = added[i];
    }

    public Colour Parse(string text)
    {
        var end = text.IndexOfAny(Marks);
        var name = end < 0 ? text : text[..end];
        if (!colours.TryGetValue(name, out var colour))
            colour = Colour.Parse(name);
        while (end >= 0)
        {
            var next = text.IndexOfAny(Marks, end + 1);
            var share = float.Parse(text.AsSpan(end + 1, (next < 0 ? text.Length : next) - end - 1), NumberStyles.Float, CultureInfo.InvariantCulture);
            colour = text[end] switch
            {
                '+' => colour.Towards(Colour.White, share),
                '-' => Darker(colour, share),
                _ => colour with { A = (byte)(colour.A * share) },
            };
            end = next;
        }
        return colour;
    }

    /// <summary>Shadows turn towards night blue, never towards grey.</summary>
    public static Colour Darker(Colour colour, float share) => colour.Towards(Night, share);
}
