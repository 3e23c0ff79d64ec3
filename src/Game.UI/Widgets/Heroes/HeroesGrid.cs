/*
 * Lays cards out in rows of fixed length and can wrap such a grid in a group with its own key.
 */
using Engine.Widgets.Layout;
using Game.UI.Widgets.Screens;

namespace Game.UI.Widgets.Heroes;

/// <summary>Cards in full rows: where heroes are missing, the last one has empty places.</summary>
static class HeroesGrid
{
    const int CardsInRow = 5;

    public static GridFlow Build(IReadOnlyCollection<Widget> cards)
    {
        // The outer remainder keeps full rows from gaining an empty one: 7 cards need 3 places, 10
        // cards need 5 % 5 = 0, and no cards need none.
        var missing = (CardsInRow - cards.Count % CardsInRow) % CardsInRow;
        return new GridFlow([.. cards, .. Enumerable.Range(0, missing).Select(static _ => new EmptyItemWidget())])
        {
            MaxPerLine = CardsInRow,
            Gap = HeroItemWidget.GAP,
            LineGap = HeroItemWidget.GAP,
        };
    }

    public static GroupingWidget Group(string groupingKey, IReadOnlyCollection<Widget> cards) =>
        new(Build(cards)) { GroupingKey2 = groupingKey, ViewReference = UiConstants.Views.Heroes.HeroesGrouping };
}
