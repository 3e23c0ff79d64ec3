namespace Game.UI.Widgets.Summons;

/// Tells the player what summons are.
public sealed class SummonIntroWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}
