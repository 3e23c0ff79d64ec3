namespace Game.UI.Widgets.Heroes;

/// The screen on which the player looks after one hero after the other.
public sealed class HeroesMenuItemScreenWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    public Action? OnClose { get; init; }
}
