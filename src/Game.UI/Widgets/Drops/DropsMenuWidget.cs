/*
 * Shows the rewards of a drop saved in GameData, found by its guid. InitState reads the saved drop
 * and makes the cards, BuildContent lays them out, and Close reports to the owner's OnClose.
 */
using Engine.Canvas;
using Engine.Hosting;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.Data;
using Game.UI.Views.Drops;
using Velmora.DropSystem;

namespace Game.UI.Widgets.Drops;

/// <summary>The screen that hands out a saved drop.</summary>
public sealed class DropsMenuWidget(string dropGuid) : StatefulWidget
{
    public string DropGuid => dropGuid;

    public Action? OnClose { get; init; }
}

sealed class DropsMenuState : ViewState<DropsMenuWidget>, IDropsMenuState, ICloseable
{
    const float FirstCardSeconds = 0.1f;
    const int CardsInALine = 5;
    const float CardGap = 14;

    [Inject] readonly GameData gameData;
    [Inject] readonly GameHost host;

    /// <summary>
    /// Filled in InitState; BuildContent reads this plain field and would find no cards if it ran
    /// earlier.
    /// </summary>
    DropWidget[] cards = [];

    public DropsMenuState() => ContentState = CreateChild(BuildContent);

    public override WidgetViewReference View => UiConstants.Views.Drops.DropsMenu;

    /// <summary>
    /// True only for drops whose source is the win screen's ad offer.
    /// </summary>
    public bool IsRepeated { get; private set; }

    public IState ContentState { get; }

    public void Close() => Widget.OnClose?.Invoke();

    protected override void InitState()
    {
        var saved = gameData.Drops.Get(Widget.DropGuid);
        Log.Info($"Drop source name: {saved.SourceName.Value}");
        IsRepeated = saved.SourceKey.Value == CoreConstants.AdOffers.WIN_SCREEN;
        // Types that cannot be given are dropped before merging, so they take up no card and no
        // delay.
        var given = DropUtils.GetAllDrops(saved.Drop.Value).Where(static drop => CoreConstants.DropTypes.CanBeGiven(drop.GetItemType()));
        cards = DropWidget.OneAfterTheOther(given, host.Clock, FirstCardSeconds);
    }

    /// <summary>
    /// A single card stands alone without a scroll grid. The count is taken after merging, so
    /// several equal rewards can also end up here; an empty list goes to the grid.
    /// </summary>
    Widget BuildContent() => cards.Length == 1
        ? new Container(cards[0])
        : new ScrollGridFlow(cards)
        {
            MaxAcross = CardsInALine,
            Align = Alignment.Centre,
            AlignWhenShort = Alignment.Centre,
            Gap = CardGap,
            LineGap = CardGap,
            Padding = new Edges(CardGap),
            ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarBlack,
        };
}
