using System.Globalization;

namespace Engine.ViewBinding;

/// <summary>A buffer in which a text is put together without making a string. Take one, and dispose of it when the text has been used.</summary>
public sealed class TextBuilder : IDisposable
{
    static readonly Stack<TextBuilder> Spare = [];

    char[] buffer = new char[128];
    int length;

    TextBuilder() { }

    /// <summary>What was written so far. It holds until the next change.</summary>
    public ReadOnlySpan<char> Written => buffer.AsSpan(0, length);

    /// <summary>An empty buffer.</summary>
    public static TextBuilder Take() => Spare.TryPop(out var spare) ? spare : new TextBuilder();

    /// <summary>Adds a text.</summary>
    public void Append(ReadOnlySpan<char> text)
    {
        while (!text.TryCopyTo(buffer.AsSpan(length)))
            Grow();
        length += text.Length;
    }

    /// <summary>Adds a value in its invariant form.</summary>
    public void Append<T>(T value, ReadOnlySpan<char> format = default) where T : ISpanFormattable
    {
        int written;
        while (!value.TryFormat(buffer.AsSpan(length), out written, format, CultureInfo.InvariantCulture))
            Grow();
        length += written;
    }

    /// <summary>Drops what was written.</summary>
    public void Clear() => length = 0;

    /// <summary>Gives the buffer back for the next text.</summary>
    public void Dispose()
    {
        Clear();
        Spare.Push(this);
    }

    /// <inheritdoc/>
    public override string ToString() => Written.ToString();

    void Grow() => Array.Resize(ref buffer, buffer.Length * 2);
}
