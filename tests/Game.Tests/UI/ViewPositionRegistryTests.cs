using System.Numerics;
using Game.UI.Scripts;

namespace Game.Tests.UI;

public sealed class ViewPositionRegistryTests
{
    [Fact]
    public void The_last_position_of_a_view_counts_until_it_is_cleared()
    {
        var positions = new ViewPositionRegistry();
        positions.Set("vera", new Vector2(1, 2));
        positions.Set("vera", new Vector2(3, 4));
        Assert.True(positions.TryGet("vera", out var position));
        Assert.Equal(new Vector2(3, 4), position);
        Assert.False(positions.TryClear("otto"));
        Assert.True(positions.TryClear("vera"));
        Assert.False(positions.TryGet("vera", out _));
    }
}
