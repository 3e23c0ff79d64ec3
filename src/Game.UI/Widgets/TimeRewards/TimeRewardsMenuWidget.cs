namespace Game.UI.Widgets.TimeRewards;

/// What has gathered while the player was away.
public sealed class TimeRewardsMenuWidget : StatefulWidget
{
    public Action? OnCollect { get; init; }
}
