namespace Game.UI.Widgets.Heroes;

/// What acts on a hero in this battle.
public sealed class HeroConditionMenuWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    public Action? OnClose { get; init; }
}
