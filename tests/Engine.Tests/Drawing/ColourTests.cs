/*
 * Checks that Colour.Parse and ToString undo each other, and that malformed text raises a
 * FormatException which quotes it.
 */
using Engine.Drawing;

namespace Engine.Tests.Drawing;

public sealed class ColourTests
{
    [Theory]
    [InlineData("#8A5A32", 0x8A, 0x5A, 0x32, 0xFF)]
    [InlineData("#8a5a3280", 0x8A, 0x5A, 0x32, 0x80)]
    public void A_colour_is_read_and_written_alike(string text, byte red, byte green, byte blue, byte alpha)
    {
        var colour = Colour.Parse(text);

        Assert.Equal(new Colour(red, green, blue, alpha), colour);
        // Letter case may differ, but the length may not: a full alpha must be left out again.
        Assert.Equal(text, colour.ToString(), ignoreCase: true);
    }

    [Theory]
    [InlineData("8A5A32")]
    [InlineData("#8A5A3")]
    [InlineData("#8A5A3G")]
    [InlineData("##8A5A32")]
    [InlineData("brown")]
    public void Anything_else_is_refused(string text) => Assert.Contains(text, Assert.Throws<FormatException>(() => Colour.Parse(text)).Message);
}
