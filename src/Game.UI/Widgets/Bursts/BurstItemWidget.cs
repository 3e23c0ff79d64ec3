namespace Game.UI.Widgets.Bursts;

/// The card of a hero's burst.
public sealed class BurstItemWidget(string heroKey) : StatefulWidget
{
    public string HeroKey => heroKey;
}
