/*
 * Turns the text of a document into a value of the type asked for. Parse compares the type with
 * those it reads here, sends enums to OneOf, and leaves the rest to a static Parse that
 * ParseItself finds by reflection. Text that doesn't fit ends in a FormatException whose message
 * is only a phrase for what was expected, so the caller has to put the sentence round it. Numbers
 * read here use the invariant culture, so the machine's language doesn't matter.
 */
using System.Globalization;
using System.Reflection;
using Engine.Scenes;

namespace Engine.Documents;

/// <summary>Reads values as documents write them. A fault says what was expected.</summary>
static class ValueParser
{
    static readonly char[] BetweenNames = [' ', '|'];

    /// <summary>
    /// Types must match exactly: a nullable one has to be unwrapped first, as Member.Type does, or
    /// it falls through to ParseItself.
    /// </summary>
    public static object Parse(Type type, string text)
    {
        if (type == typeof(string))
            return text;
        if (type == typeof(float))
            return Numbers(text, 1, "a number")[0];
        if (type == typeof(double))
            return double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException("a number");
        if (type == typeof(int))
            return int.TryParse(text, CultureInfo.InvariantCulture, out var whole) ? whole : throw new FormatException("a whole number");
        if (type == typeof(bool))
            return text switch { "true" => true, "false" => false, _ => throw new FormatException("true or false") };
        if (type == typeof(Vector2))
            return new Vector2(Numbers(text, 2, "two numbers"));
        if (type == typeof(Vector3))
            return Vector(text);
        if (type == typeof(Quaternion))
            return Turn(text);
        if (type == typeof(Layer))
            return OneLayer(text);
        if (type == typeof(LayerMask))
            return Layers(text);
        return type.IsEnum ? OneOf(type, text) : ParseItself(type, text);
    }

    /// <summary>Three numbers.</summary>
    public static Vector3 Vector(string text) => new(Numbers(text, 3, "three numbers"));

    /// <summary>Degrees about X, Y and Z.</summary>
    public static Quaternion Turn(string text)
    {
        var radians = Vector(text) * (MathF.PI / 180);
        // The call takes the turn about Y first, so the order differs from the text: "0 90 0" is a
        // yaw of π/2.
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <summary>One size for all directions, or three.</summary>
    public static Vector3 Size(string text) =>
        text.Contains(' ') ? Vector(text) : new Vector3(Numbers(text, 1, "one number or three")[0]);

    public static Layer OneLayer(string text) => Layer.TryFind(text, out var layer)
        ? layer
        : throw new FormatException($"a layer ({string.Join(", ", Layer.Defined)})");

    static LayerMask Layers(string text)
    {
        // Begins with no layer and adds one per name, so a single unknown name fails the whole
        // mask.
        var mask = default(LayerMask);
        foreach (var name in text.Split(BetweenNames, StringSplitOptions.RemoveEmptyEntries))
            mask |= OneLayer(name);
        return mask;
    }

    /// <summary>
    /// Enum.TryParse would take "7" even if no member has that value. The letter is checked second,
    /// so empty text has failed before text[0] is read.
    /// </summary>
    static object OneOf(Type type, string text) =>
        Enum.TryParse(type, text, out var value) && char.IsAsciiLetter(text[0]) // numbers are refused
            ? value
            : throw new FormatException($"one of {string.Join(", ", Enum.GetNames(type))}");

    static float[] Numbers(string text, int count, string expected)
    {
        // A null separator splits at any white space, and repeated blanks leave no empty parts.
        var parts = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[count];
        // Must come before the loop, which indexes parts up to count.
        if (parts.Length != count)
            throw new FormatException(expected);
        for (var i = 0; i < count; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                throw new FormatException(expected);
        return numbers;
    }

    // Any other type has a static Parse of its own.
    static object ParseItself(Type type, string text)
    {
        const BindingFlags flags = BindingFlags.Static | BindingFlags.Public;
        object?[] arguments = [text];
        var parse = type.GetMethod("Parse", flags, [typeof(string)]);
        if (parse == null)
        {
            arguments = [text, CultureInfo.InvariantCulture];
            parse = type.GetMethod("Parse", flags, [typeof(string), typeof(IFormatProvider)])
                ?? throw new FormatException($"a {type.Name}, which can't be written as text");
        }
        try
        {
            // Without this flag the fault would arrive inside a TargetInvocationException and slip
            // past the filter below.
            return parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null)!;
        }
        catch (Exception exception) when (exception is FormatException or OverflowException or ArgumentException)
        {
            // "0" for a FromTo becomes "a FromTo: '0' is not written as two numbers, from and to".
            throw new FormatException($"a {type.Name}: {exception.Message}");
        }
    }
}
