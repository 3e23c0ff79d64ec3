/*
 * Checks how a pattern of eight neighbours is matched against the ground around a cell, for its
 * quarter turns and for parts left empty. The cell tested is the middle of a 3 x 3 chunk, so all
 * its neighbours exist.
 */
using Velmora.TiledWorldGenerator;

namespace Velmora.Foundation.Tests.TiledWorldGenerator;

public sealed class RulePresetTests
{
    static readonly BrushAbstract Any = new("_");
    static readonly Brush Road = new("road");

    // Grass in one corner, road everywhere else.
    static readonly Chunk Chunk = new()
    {
        Rows = ["rrg", "rrr", "rrr"],
        Tiles = [new Tile { Sign = "r", Brush = Road }, new Tile { Sign = "g", Brush = new Brush("grass_high") }],
    };

    [Theory]
    [InlineData("_grass", 0, false)]
    [InlineData("_grass", 90, false)]
    [InlineData("_grass", 180, false)]
    [InlineData("_grass", 270, true)]
    [InlineData("grass", 270, false)]
    [InlineData("_", 0, true)]
    public void A_pattern_fits_in_the_right_turn(string corner, int rotation, bool fits)
    {
        // Seven parts accept anything, so the outcome hangs on the corner. The grass lies at the
        // end of the first row, and "_grass" meets it at 270 degrees; plain "grass" does not fit
        // "grass_high" even there.
        var pattern = new RulePreset
        {
            Xoo1 = BrushAbstract.Parse(corner),
            Oxo1 = Any,
            Oox1 = Any,
            Xoo2 = Any,
            Oox2 = Any,
            Xoo3 = Any,
            Oxo3 = Any,
            Oox3 = Any,
        };
        Assert.Equal(fits, pattern.Match(Chunk, 1, 1, rotation, Road));
    }

    [Fact]
    public void An_empty_part_of_a_pattern_fits_no_ground()
    {
        Assert.False(RulePreset.MatchSingle(Chunk, 1, 1, 0, 0, 0, null, Road));
        // An empty chunk has no brush at the cell, and there the empty part does fit.
        Assert.True(RulePreset.MatchSingle(new Chunk(), 1, 1, 0, 0, 0, null, null));
    }
}
