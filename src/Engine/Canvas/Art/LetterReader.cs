using System.Text;
using Engine.Drawing;

namespace Engine.Canvas.Art;

/// <summary>Reads a text letter by letter, with its marks: [i:Picture], [c:colour]...[/], and &lt;sprite name=Picture&gt;.</summary>
ref struct LetterReader(ReadOnlySpan<char> text, TextStyle style)
{
    /// <summary>Size of a picture, in parts of the text's.</summary>
    public const float PictureSize = 1.18f;

    // The letters that no line begins with, and those that no line ends with.
    const string NeverFirst = "、。，．・：；？！）」』］｝〉》】〕ー〜…々ァィゥェォッャュョヮヵヶぁぃぅぇぉっゃゅょゎ,.!?:;)%»–—";
    const string NeverLast = "（「『［｛〈《【〔(«";

    ReadOnlySpan<char> rest = text;
    Rune previous = new('\n');
    Rune previousShown = new('\n'); // which is no space
    bool isQuoted;
    Colour? colour;

    public bool TryRead(out Letter letter)
    {
        while (TryReadMark(out var picture))
            if (!picture.IsEmpty)
            {
                letter = new Letter(Glyph.Nothing, PictureSize * style.Size)
                {
                    Picture = style.Theme.Pictures.Show(picture),
                    MayBeginLine = MayBreakBefore(Rune.ReplacementChar),
                };
                previous = previousShown = Rune.ReplacementChar;
                return true;
            }
        letter = default;
        if (rest.IsEmpty)
            return false;

        Rune.DecodeFromUtf16(rest, out var rune, out var length); // half a pair becomes a replacement character
        var glyph = style.Typeface.Find(style.IsUpper ? ToUpper(rune) : rune);
        letter = new Letter(glyph, glyph.Advance * style.Size)
        {
            Colour = colour,
            IsSpace = Rune.IsWhiteSpace(rune),
            EndsLine = rune.Value == '\n',
            MayBeginLine = MayBreakBefore(rune),
        };
        rest = rest[length..];
        previous = rune;
        if (!letter.IsSpace)
            previousShown = rune;
        isQuoted = rune.Value == '「' || isQuoted && rune.Value != '」';
        return true;
    }

    // Takes a mark off the text. Brackets that are none stay as they are written.
    bool TryReadMark(out ReadOnlySpan<char> picture)
    {
        picture = default;
        if (TryTake("[i:", ']', out var name) || TryTake("<sprite name=", '>', out name))
            picture = name.Trim('"');
        else if (TryTake("[c:", ']', out name))
            colour = style.Theme.FindColour(name);
        else if (TryTake("[/", ']', out _))
            colour = null;
        else
            return false;
        return true;
    }

    bool TryTake(string start, char end, out ReadOnlySpan<char> name)
    {
        name = default;
        if (!rest.StartsWith(start))
            return false;
        var length = rest[start.Length..].IndexOf(end);
        if (length < 0)
            return false;
        name = rest.Slice(start.Length, length);
        rest = rest[(start.Length + length + 1)..];
        return true;
    }

    // Korean and alphabets break at spaces and after a hyphen within a word, Japanese nearly everywhere.
    // Numbers stay with what they count, and the names of buttons, which stand in quotes, stay whole.
    readonly bool MayBreakBefore(Rune next)
    {
        if (Rune.IsWhiteSpace(next) || Contains(NeverFirst, next) || Contains(NeverLast, previousShown))
            return false;
        if (previous.Value is ' ' or '\u3000')
            return !Rune.IsDigit(previousShown) || !BeginsWithUnit(rest);
        if (previous.Value == '-')
            return Rune.IsLetter(next);
        if (Rune.IsDigit(previous) && Rune.IsLetterOrDigit(next) || IsKatakana(previous) && IsKatakana(next))
            return false;
        if (isQuoted && previous.Value is not ('、' or '。'))
            return false;
        return IsJapanese(previous) || IsJapanese(next);
    }

    // Other short words go on with the sentence, as in "5 a day" and "500 d'or".
    static bool BeginsWithUnit(ReadOnlySpan<char> text)
    {
        var length = 0;
        while (length < text.Length && (text[length] is '\'' or '’' || text[length] < '\u3000' && char.IsLetter(text[length])))
            length++;
        return text[..length] is "s" or "m" or "d" or "j" or "T" or "с" or "м" or "д" or "сек" or "шт" or "ур";
    }

    static bool IsJapanese(Rune letter) => letter.Value is >= 0x3000 and < 0xAC00 or >= 0xFF00 and < 0xFFF0;

    // Without the dot between two words.
    static bool IsKatakana(Rune letter) => letter.Value is > 0x30A0 and <= 0x30FF and not '・';

    static bool Contains(string letters, Rune letter) => letter.IsBmp && letters.Contains((char)letter.Value);

    // German has a capital of its own for this letter; the usual rules leave it small.
    static Rune ToUpper(Rune letter) => letter.Value == 'ß' ? new Rune('ẞ') : Rune.ToUpperInvariant(letter);
}
