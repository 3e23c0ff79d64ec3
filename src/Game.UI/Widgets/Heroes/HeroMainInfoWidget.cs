namespace Game.UI.Widgets.Heroes;

/// The main numbers of a hero and of his weapon.
public sealed class HeroMainInfoWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;
}
