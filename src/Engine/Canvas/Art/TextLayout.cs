using System.Runtime.InteropServices;

namespace Engine.Canvas.Art;

/// <summary>Letters and pictures in lines, in units. It needs neither a window nor a picture of the letters.</summary>
sealed class TextLayout
{
    const float SmallestScale = 0.2f;

    // Below this a cut word reads better than a small one.
    const float SmallestScaleForWord = 0.7f;

    // Few sizes: each of them has letters of its own in the atlas.
    const float ScaleStep = 1 / 32f;

    // Room for the rounding errors of a place that was measured to fit exactly.
    const float Tolerance = 0.5f;

    readonly List<Letter> letters = [];
    readonly List<Line> lines = [];
    float width;
    bool hasBrokenWord;

    public TextStyle Style { get; private set; } = null!;

    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);

    public ReadOnlySpan<Line> Lines => CollectionsMarshal.AsSpan(lines);

    /// <summary>How much smaller than its style says the text is, so that it fits.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Width of the widest line and height of all.</summary>
    public Vector2 Size => new Vector2(width, lines.Count * Style.LineHeight) * Scale;

    /// <summary>Takes a text apart into its letters. It still has to be broken into lines.</summary>
    public void Read(ReadOnlySpan<char> text, TextStyle style)
    {
        Style = style;
        letters.Clear();
        var reader = new LetterReader(text, style);
        while (reader.TryRead(out var letter))
            letters.Add(letter);
    }

    /// <summary>Breaks the text into lines at its full size.</summary>
    public void Break(float room)
    {
        Scale = 1;
        BreakLines(room);
    }

    /// <summary>Breaks the text into lines and makes it smaller until it fits. Words are only broken, and the end is only left out, when that isn't enough.
    /// Even lines are as long as each other, as far as the words allow it.</summary>
    public void Fit(Vector2 room, bool wraps, bool evenLines = false)
    {
        Break(wraps ? room.X : float.PositiveInfinity);
        if (!wraps)
        {
            if (width > room.X + Tolerance)
                Scale = MathF.Max(SmallestScale, MathF.Floor(room.X / width / ScaleStep) * ScaleStep);
            if (Size.X > room.X + Tolerance)
                CutOff(room.X, mostLines: 1);
            return;
        }
        while (hasBrokenWord && Scale > SmallestScaleForWord || Size.Y > room.Y + Tolerance && Scale > SmallestScale)
        {
            Scale -= ScaleStep;
            BreakLines(room.X / Scale);
        }
        if (Size.Y > room.Y + Tolerance && lines.Count > 1)
            CutOff(room.X, Math.Max(1, (int)(room.Y / (Style.LineHeight * SmallestScaleForWord))));
        else if (evenLines && lines.Count > 1 && !hasBrokenWord)
            EvenOut();
    }

    // Finds the narrowest room in which the text needs no further line. Then its last line is no single word.
    void EvenOut()
    {
        var count = lines.Count;
        var (tooNarrow, wideEnough) = (0f, width);
        while (wideEnough - tooNarrow > 1)
        {
            var middle = (tooNarrow + wideEnough) / 2;
            BreakLines(middle);
            if (lines.Count > count || hasBrokenWord)
                tooNarrow = middle;
            else
                wideEnough = middle;
        }
        BreakLines(wideEnough);
    }

    // No size holds all of it, so its beginning is shown at one that can be read.
    void CutOff(float room, int mostLines)
    {
        Scale = SmallestScaleForWord;
        BreakLines(room / Scale);
        if (lines.Count > mostLines)
            lines.RemoveRange(mostLines, lines.Count - mostLines);
    }

    void BreakLines(float room)
    {
        lines.Clear();
        width = 0;
        hasBrokenWord = false;
        var start = 0;
        do
        {
            var line = LineFrom(start, room + Tolerance);
            lines.Add(line);
            width = MathF.Max(width, line.Width);
            start = line.End;
            if (start < letters.Count && letters[start].EndsLine)
                start++;
        }
        while (start < letters.Count);
    }

    Line LineFrom(int start, float room)
    {
        var (x, inked) = (0f, 0f); // spaces at the end of a line don't count
        var lastChance = new Line(start, start, 0);
        for (var i = start; i < letters.Count; i++)
        {
            var letter = letters[i];
            if (letter.EndsLine)
                return new Line(start, i, inked);
            if (letter.MayBeginLine)
                lastChance = new Line(start, i, inked);
            if (x + letter.Width > room && !letter.IsSpace && i > start)
            {
                if (lastChance.End > start)
                    return lastChance;
                hasBrokenWord = true;
                return new Line(start, i, inked);
            }
            x += letter.Width;
            if (!letter.IsSpace)
                inked = x;
        }
        return new Line(start, letters.Count, inked);
    }

    /// <summary>The letters from a first one up to a last one, which is not in it any more.</summary>
    public readonly record struct Line(int Start, int End, float Width);
}
