using Game.UI.Scripts;

namespace Game.Tests.UI;

public sealed class RatesBarTests
{
    [Theory]
    [InlineData(0, 5, 0)]
    [InlineData(1, 1, 0)]
    [InlineData(3, 3, 0)]
    [InlineData(5, 5, 0)]
    [InlineData(6, 1, 1)]
    [InlineData(7, 2, 1)]
    [InlineData(10, 5, 1)]
    [InlineData(11, 1, 2)]
    [InlineData(15, 5, 2)]
    [InlineData(16, 1, 1)]
    public void A_tier_has_its_stars_and_their_colour(int tier, int stars, int colour) =>
        Assert.Equal((stars, colour), (RatesBar.CalcTierLevelOnTierIndex(tier), RatesBar.CalcTierIndex(tier)));
}
