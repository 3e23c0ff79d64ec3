using System.Globalization;

namespace Engine.ViewBinding;

/// <summary>A buffer in which a text is put together without making a string. Take one, and dispose of it when the text has been used.</summary>
public sealed class TextBuilder : IDisposable
{
    static readonly Stack<TextBuilder> Spare = [];

    char[] buffer = new char[128];
    int length;
    bool isForPlayers;

    TextBuilder() { }

    /// <summary>What was written so far. It holds until the next change.</summary>
    public ReadOnlySpan<char> Written => buffer.AsSpan(0, length);

    /// <summary>An empty buffer. Its numbers have a point in every language, so that sizes and names can be read out of it.</summary>
    public static TextBuilder Take() => Spare.TryPop(out var spare) ? spare : new TextBuilder();

    /// <summary>An empty buffer for a text on the screen. Its numbers are written as in the player's language.</summary>
    public static TextBuilder TakeForPlayers()
    {
        var text = Take();
        text.isForPlayers = true;
        return text;
    }

    /// <summary>Adds a text.</summary>
    public void Append(ReadOnlySpan<char> text)
    {
        while (!text.TryCopyTo(buffer.AsSpan(length)))
            Grow();
        length += text.Length;
    }

    /// <summary>Adds a value.</summary>
    public void Append<T>(T value, ReadOnlySpan<char> format = default) where T : ISpanFormattable
    {
        var numbers = isForPlayers && ViewText.Numbers is { } ofLanguage ? ofLanguage() : NumberFormatInfo.InvariantInfo;
        int written;
        while (!value.TryFormat(buffer.AsSpan(length), out written, format, numbers))
            Grow();
        length += written;
    }

    /// <summary>Drops what was written.</summary>
    public void Clear() => length = 0;

    /// <summary>Gives the buffer back for the next text.</summary>
    public void Dispose()
    {
        Clear();
        isForPlayers = false;
        Spare.Push(this);
    }

    /// <inheritdoc/>
    public override string ToString() => Written.ToString();

    void Grow() => Array.Resize(ref buffer, buffer.Length * 2);
}
