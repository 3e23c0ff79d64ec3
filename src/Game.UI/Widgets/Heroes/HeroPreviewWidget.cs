namespace Game.UI.Widgets.Heroes;

/// Presents a hero whom the player has just got.
public sealed class HeroPreviewWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    public Action? OnClose { get; init; }
}
