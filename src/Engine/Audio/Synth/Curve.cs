using Engine.Audio.Recipes;

namespace Engine.Audio.Synth;

/// <summary>A value that moves over time: "900>200:30ms>60:80ms" falls from 900 to 200 in 30 ms, then to 60 in 80 ms.
/// A step without a time lasts until the layer ends. "~5%" at the end varies the whole curve at every play.
/// "x2" is twice the note that is played.</summary>
sealed class Curve
{
    const float ToTheEnd = -1;

    readonly Point[] points;
    readonly float spread;
    readonly bool followsNote;

    Curve(Point[] points, float spread, bool followsNote)
    {
        this.points = points;
        this.spread = spread;
        this.followsNote = followsNote;
    }

    public static Curve Parse(string text)
    {
        var spread = 0f;
        if (text.IndexOf('~') is var tilde and >= 0)
        {
            spread = Quantity.Parse(text[(tilde + 1)..]);
            text = text[..tilde];
        }
        return new Curve([.. text.Split('>').Select(ParsePoint)], spread, text.StartsWith('x'));
    }

    /// <summary>Writes the curve sample by sample. Falls and rises keep a constant ratio, as the ear hears them.</summary>
    public void Fill(Span<float> target, in Note note, ref Dice dice) =>
        Fill(target, dice.Around(spread) * (followsNote ? note.Hz : 1), note.Stretch);

    /// <summary>Writes gaps between repetitions: the curve's seconds are its steps, and each gap differs on its own.</summary>
    public void FillGaps(Span<float> target, ref Dice dice)
    {
        Fill(target, 1, 1f / SoundClip.Rate);
        foreach (ref var gap in target)
            gap *= dice.Around(spread);
    }

    void Fill(Span<float> target, float scale, float stretch)
    {
        var at = 0;
        for (var i = 1; i < points.Length && at < target.Length; i++)
        {
            var (from, to) = (points[i - 1].Value * scale, points[i].Value * scale);
            var steps = points[i].Seconds == ToTheEnd
                ? target.Length - at
                : Math.Max(1, (int)(points[i].Seconds * stretch * SoundClip.Rate));
            var part = target.Slice(at, Math.Min(steps, target.Length - at));
            if (from > 0 && to > 0)
                Glide(part, from, Math.Pow(to / from, 1.0 / steps));
            else
                Slide(part, from, (to - from) / steps);
            at += part.Length;
        }
        target[at..].Fill(points[^1].Value * scale);
    }

    static Point ParsePoint(string text)
    {
        var pair = text.TrimStart('x').Split(':');
        return new Point(Quantity.Parse(pair[0]), pair.Length > 1 ? Quantity.Parse(pair[1]) : ToTheEnd);
    }

    static void Glide(Span<float> part, double value, double ratio)
    {
        foreach (ref var sample in part)
        {
            sample = (float)value;
            value *= ratio;
        }
    }

    static void Slide(Span<float> part, float value, float step)
    {
        foreach (ref var sample in part)
        {
            sample = value;
            value += step;
        }
    }

    readonly record struct Point(float Value, float Seconds);
}
