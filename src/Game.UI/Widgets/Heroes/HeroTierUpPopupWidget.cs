namespace Game.UI.Widgets.Heroes;

public sealed class HeroTierUpPopupWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    public Action? OnClose { get; init; }
}
