/*
 * Keeps colours as text and resolves them only when asked. A value is either a literal that starts
 * with # or another name, so TryFind follows names until it meets a literal and then applies the
 * collected marks. A Paint does not change once made: Under mixes a new one, or returns the same
 * one if there is nothing to add.
 */
using Engine.Drawing;

namespace Engine.Figures;

/// <summary>Colours by name. A name followed by "-" is darker and cooler, by "+" lighter and warmer, and both may be repeated.</summary>
sealed class Paint
{
    static readonly Vector3 Shade = new(0.74f, 0.74f, 0.80f);
    static readonly Vector3 Sunlight = new(1, 0.95f, 0.84f);

    readonly Dictionary<string, string> colours;

    Paint(Dictionary<string, string> colours) => this.colours = colours;

    public static Paint None { get; } = new([]);

    /// <summary>Reads "cloth=#4D5A3A trim=cloth+". The last colour of a name counts.</summary>
    public static Paint Parse(string text)
    {
        var colours = new Dictionary<string, string>();
        // Exactly one = is allowed in a word.
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            colours[word.Split('=')[0]] = word.Split('=') is [_, var colour] ? colour : throw new FormatException($"'{word}' needs a colour: {word}=#RRGGBB");
        return new Paint(colours);
    }

    /// <summary>These colours, with others painted over those of the same name.</summary>
    public Paint Under(IReadOnlyDictionary<string, string> others)
    {
        if (others.Count == 0)
            return this;
        var mixed = new Dictionary<string, string>(colours);
        foreach (var (name, colour) in others)
        {
            // "trim=trim+" is the trim that was there, but lighter.
            var plain = colour.TrimEnd('-', '+');
            // If trim was cloth+, then trim=trim+ is stored as cloth++. Stored unchanged it would
            // refer to itself and never reach a literal.
            mixed[name] = plain == name && colours.TryGetValue(name, out var own) ? own + colour[plain.Length..] : colour;
        }
        return new Paint(mixed);
    }

    /// <summary>
    /// The colours of the argument win.
    /// </summary>
    public Paint Under(Paint others) => Under(others.colours);

    /// <summary>
    /// With cloth=#4D5A3A and trim=cloth+, the name trim+ collects two steps and lightens the
    /// literal twice.
    /// </summary>
    public bool TryFind(string name, out Vector3 colour)
    {
        colour = default;
        var (plain, steps) = Split(name);
        for (var hops = 0; !plain.StartsWith('#'); hops++)
        {
            // A chain longer than the number of names must run in a circle, so it counts as not
            // found.
            if (hops > colours.Count || !colours.TryGetValue(plain, out var other))
                return false;
            (plain, var more) = Split(other);
            steps += more;
        }
        colour = Colour.Parse(plain).Rgb;
        for (; steps < 0; steps++)
            colour *= Shade;
        // Each step goes 22 percent of the remaining way to Sunlight, so the colour nears it
        // without passing it.
        for (; steps > 0; steps--)
            colour = Vector3.Lerp(colour, Sunlight, 0.22f);
        return true;
    }

    public Vector3 Find(string name) => TryFind(name, out var colour) ? colour : throw new FormatException($"There is no colour '{name}'");

    public IEnumerable<string> Names => colours.Keys;

    public override string ToString() => string.Join(' ', colours.Select(colour => $"{colour.Key}={colour.Value}"));

    /// <summary>
    /// Opposite marks cancel out: cloth+- has 0 steps.
    /// </summary>
    static (string Name, int Steps) Split(string name)
    {
        var plain = name.TrimEnd('-', '+');
        var marks = name.AsSpan(plain.Length);
        return (plain, marks.Count('+') - marks.Count('-'));
    }
}
