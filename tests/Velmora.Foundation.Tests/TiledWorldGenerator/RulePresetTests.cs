using Velmora.TiledWorldGenerator;

namespace Velmora.Foundation.Tests.TiledWorldGenerator;

public sealed class RulePresetTests
{
    static readonly Brush Any = new("_");
    static readonly Brush Road = new("road");
    static readonly Brush Grass = new("grass_high");

    // Grass in one corner, road everywhere else.
    static readonly Chunk Chunk = new(3, [.. Enumerable.Range(0, 9).Select(cell => new GridNode(cell == 2 ? Grass : Road, null, default))]);

    [Theory]
    [InlineData("_grass", 0, false)]
    [InlineData("_grass", 90, false)]
    [InlineData("_grass", 180, false)]
    [InlineData("_grass", 270, true)]
    [InlineData("grass", 270, false)]
    [InlineData("_", 0, true)]
    public void A_pattern_fits_in_the_right_turn(string corner, int rotation, bool fits)
    {
        var pattern = new RulePreset(new Brush(corner), Any, Any, Any, null, Any, Any, Any, Any);
        Assert.Equal(fits, pattern.Match(Chunk, 1, 1, rotation, Road));
    }
}
