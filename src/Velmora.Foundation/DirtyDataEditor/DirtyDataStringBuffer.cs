namespace Velmora.DirtyDataEditor;

/// <summary>A table's text and how far it has been read.</summary>
ref struct DirtyDataStringBuffer(ReadOnlySpan<char> text, string path = "")
{
    ReadOnlySpan<char> text = text;
    int position;

    public readonly string Path => path;

    /// <summary>The line in the file, counted from 1.</summary>
    public readonly int Line => 1 + text[..position].Count('\n');

    public readonly bool AtEnd => position == text.Length;

    /// <summary>The next character; zero at the end.</summary>
    public readonly char Next => AtEnd ? '\0' : text[position];

    public readonly ReadOnlySpan<char> Rest => text[position..];

    /// <summary>The text from here to a later place.</summary>
    public readonly ReadOnlySpan<char> UpTo(DirtyDataStringBuffer later) => text[position..later.position];

    /// <summary>Goes on to the next line and returns this one, which knows its place in the file.</summary>
    public DirtyDataStringBuffer ReadLine()
    {
        var line = this;
        Read(Rest.IndexOf('\n'));
        line.text = text[..position].TrimEnd('\r');
        if (!AtEnd)
            position++;
        return line;
    }

    /// <summary>Reads so many characters; a negative length, as searches give it, stands for all that are left.</summary>
    public ReadOnlySpan<char> Read(int length)
    {
        var read = length < 0 ? Rest : Rest[..length];
        position += read.Length;
        return read;
    }

    public char ReadAnyChar() => AtEnd ? throw new DirtyDataParseException("Expected any char but found end of string") : text[position++];

    /// <summary>Reads this character or fails, on behalf of a property if one is given.</summary>
    public void ReadChar(char expected, ReadOnlySpan<char> key = default)
    {
        if (AtEnd)
            throw new DirtyDataParseException($"Expected '{expected}' but found end of string", key.ToString());
        if (Next != expected)
            throw new DirtyDataParseException($"Expected '{expected}' but found '{Next}'", key.ToString());
        position++;
    }

    public void ReadString(string expected)
    {
        if (AtEnd)
            throw new DirtyDataParseException($"Expected '{expected}' but found end of string");
        if (!Rest.StartsWith(expected))
            throw new DirtyDataParseException($"Expected '{expected}' but found '{Rest[..Math.Min(expected.Length, Rest.Length)]}'");
        position += expected.Length;
    }

    public void SkipWhiteSpaces() => position = text.Length - Rest.TrimStart().Length;

    public ReadOnlySpan<char> ReadBareKey()
    {
        var rest = Rest;
        var length = 0;
        while (length < rest.Length && (char.IsAsciiLetterOrDigit(rest[length]) || rest[length] == '_'))
            length++;
        return Read(length);
    }

    /// <summary>Reads a bare or quoted key and the colon after it.</summary>
    public ReadOnlySpan<char> ReadKey()
    {
        ReadOnlySpan<char> key;
        if (Next == '"')
        {
            ReadChar('"');
            key = Read(Rest.IndexOf('"'));
            ReadChar('"');
        }
        else
            key = ReadBareKey();
        SkipWhiteSpaces();
        ReadChar(':', key);
        SkipWhiteSpaces();
        return key;
    }

    /// <summary>Whether a list or record ends here; then reads its closing bracket.</summary>
    public bool ReadEnd(char bracket)
    {
        SkipWhiteSpaces();
        if (Next != bracket)
            return false;
        position++;
        return true;
    }

    /// <summary>Reads the comma after an item of a list or record. The last item needs none.</summary>
    public void ReadComma(char bracket)
    {
        SkipWhiteSpaces();
        if (Next != bracket)
            ReadChar(',');
    }

    /// <summary>Goes behind a value that can't be read. A quote that is never closed counts as closed at the end of its line.</summary>
    public void SkipValue()
    {
        var depth = 0;
        for (var quoted = false; !AtEnd; position++)
        {
            if (quoted)
            {
                if (Rest is ['\\', '"' or '\\', ..])
                    position++;
                else
                    quoted = Next is not ('"' or '\n');
                continue;
            }
            if (depth == 0 && Next is ',' or ']' or '}')
                return;
            quoted = Next == '"';
            depth += Next switch
            {
                '[' or '{' => 1,
                ']' or '}' => -1,
                _ => 0,
            };
        }
    }
}
