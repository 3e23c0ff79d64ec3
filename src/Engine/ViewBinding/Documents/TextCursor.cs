namespace Engine.ViewBinding.Documents;

/// <summary>A place in a text that is being read.</summary>
sealed class TextCursor(string text)
{
    int at;

    public bool IsAtEnd => at == text.Length;

    /// <summary>The next character, or 0 at the end.</summary>
    public char Next => IsAtEnd ? '\0' : text[at];

    public char Second => at + 1 < text.Length ? text[at + 1] : '\0';

    public char Read() => text[at++];

    public void SkipSpaces() => ReadWhile(char.IsWhiteSpace);

    public string ReadWhile(Func<char, bool> belongs)
    {
        var start = at;
        while (!IsAtEnd && belongs(text[at]))
            at++;
        return text[start..at];
    }

    /// <summary>Takes a sign if it comes next, after spaces.</summary>
    public bool Take(string sign)
    {
        SkipSpaces();
        if (!text.AsSpan(at).StartsWith(sign))
            return false;
        at += sign.Length;
        return true;
    }

    /// <summary>Takes a word if it comes next as a whole, after spaces.</summary>
    public bool TakeWord(string word)
    {
        var start = at;
        if (Take(word) && !IsPartOfName(Next))
            return true;
        at = start;
        return false;
    }

    public void Expect(string sign)
    {
        if (!Take(sign))
            throw new FormatException($"'{text}' lacks a '{sign}'{(IsAtEnd ? "" : $" before '{text[at..]}'")}");
    }

    public static bool IsPartOfName(char character) => char.IsAsciiLetterOrDigit(character) || character == '_';
}
