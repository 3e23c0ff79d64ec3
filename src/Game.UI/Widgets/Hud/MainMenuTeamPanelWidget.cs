/*
 * Builds a centred row with a card for each hero of the session's team, or an empty widget when
 * the row isn't to be seen.
 */
using Engine.Canvas;
using Engine.Widgets.Layout;
using Game.Domain.Heroes;
using Game.Domain.Locations;

namespace Game.UI.Widgets.Hud;

/// <summary>The cards of the squad, in the order in which the heroes stand in the street.</summary>
public sealed class MainMenuTeamPanelWidget : StatefulWidget;

sealed class MainMenuTeamPanelState : HigherOrderState<MainMenuTeamPanelWidget>
{
    const float Gap = 15;

    [Inject] readonly HeroesModel heroes;
    [Inject] readonly LocationsModel locations;

    /// <summary>
    /// A lone hero has nobody to change to. With fewer than two heroes the location isn't even
    /// read.
    /// </summary>
    bool IsVisible => heroes.CurrentSessionPlayerTeam.Length > 1 && !locations.Current!.HideTeam;

    protected override Widget Build(BuildContext context)
    {
        if (!IsVisible)
            return new Empty();
        // The key ties a card's state to its hero, whatever place the card takes in the row.
        var cards = heroes.CurrentSessionPlayerTeam
            .OrderBy(static hero => hero.SpawnPlace)
            .Select(static hero => new HeroTeamItemWidget(hero) { Key = Key.Of(hero) });
        return new RowWidget(cards) { Gap = Gap, Align = Alignment.Centre, Fills = true };
    }
}
