using System.Globalization;
using MessagePack;

namespace Velmora.Numerics;

/// <summary>A moment of the world's calendar, written in tables as "2024-03-01 08:05" in universal time. The default lies before any real moment.</summary>
[MessagePackFormatter(typeof(GameTimeFormatter))]
public readonly record struct GameTime : IComparable<GameTime>
{
    readonly DateTime time;

    /// <summary>The moment of a date and time.</summary>
    public GameTime(DateTime time) => this.time = time;

    /// <summary>The start of the same day.</summary>
    public GameTime Date => new(time.Date);

    /// <summary>Reads the form of the tables; anything else gives false.</summary>
    public static bool TryParse(string text, out GameTime result)
    {
        const DateTimeStyles universal = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
        var read = DateTime.TryParseExact(text, "yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture, universal, out var time);
        result = new GameTime(time);
        return read;
    }

    /// <summary>A later moment, or an earlier one for a negative span.</summary>
    public GameTime Add(TimeSpan span) => new(time + span);

    /// <summary>A later moment, to the nearest millisecond.</summary>
    public GameTime AddSeconds(float seconds) =>
        Add(TimeSpan.FromMilliseconds(Math.Round(seconds * 1000.0, MidpointRounding.AwayFromZero)));

    /// <summary>The same moment as a date and time.</summary>
    public DateTime ToDateTime() => time;

    /// <inheritdoc/>
    public int CompareTo(GameTime other) => time.CompareTo(other.time);

    /// <inheritdoc/>
    public override string ToString() => time.ToString(CultureInfo.InvariantCulture);

    /// <summary>A later moment.</summary>
    public static GameTime operator +(GameTime time, TimeSpan span) => time.Add(span);

    /// <summary>The span between two moments.</summary>
    public static TimeSpan operator -(GameTime left, GameTime right) => left.time - right.time;

    /// <summary>Whether the left moment is the earlier one.</summary>
    public static bool operator <(GameTime left, GameTime right) => left.time < right.time;

    /// <summary>Whether the left moment is the later one.</summary>
    public static bool operator >(GameTime left, GameTime right) => left.time > right.time;
}
