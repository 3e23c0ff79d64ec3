namespace Game.UI.Widgets.Heroes;

/// The heroes whom the player hopes to draw from a summon.
public sealed class HeroesWishListPanelWidget(string summonKey, bool isReplaceAction, bool showEditButton) : StatefulWidget
{
    public string SummonKey => summonKey;

    public bool IsReplaceAction => isReplaceAction;

    public bool ShowEditButton => showEditButton;
}
