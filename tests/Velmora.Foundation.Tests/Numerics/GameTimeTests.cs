/*
 * Checks how GameTime reads moments from text, with one exact form taken as UTC, and how it counts
 * seconds.
 */
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.Numerics;

public class GameTimeTests
{
    [Fact]
    public void Tables_write_moments_in_universal_time()
    {
        Assert.True(GameTime.TryParse("2024-03-01 08:05", out var time));
        Assert.Equal(new DateTime(2024, 3, 1, 8, 5, 0), time.ToDateTime());
        Assert.Equal(DateTimeKind.Utc, time.ToDateTime().Kind);
    }

    /// <summary>
    /// Missing zeros, a missing time and added seconds are refused, and the result is then the
    /// default.
    /// </summary>
    [Theory]
    [InlineData("2024-3-1 8:05")]
    [InlineData("2024-03-01")]
    [InlineData("2024-03-01 08:05:00")]
    [InlineData("")]
    public void Any_other_form_is_refused(string text)
    {
        Assert.False(GameTime.TryParse(text, out var time));
        Assert.Equal(default, time);
    }

    [Fact]
    public void Seconds_count_to_the_nearest_millisecond()
    {
        // One second before midnight, so that adding one second changes the date.
        var start = new GameTime(new DateTime(2024, 3, 1, 23, 59, 59));
        Assert.Equal(0, (start.AddSeconds(0.0004f) - start).TotalMilliseconds);
        // 0.0005 seconds is half a millisecond and goes up; 0.0004 goes down.
        Assert.Equal(1, (start.AddSeconds(0.0005f) - start).TotalMilliseconds);
        Assert.True(start.AddSeconds(1).Date > start.Date);
    }
}
