/*
 * Shows the cards of opened summons above a button to collect and, while more can be bought, one
 * that collects and buys. InitState splits the drops into cards and times them; the two child
 * states made in the constructor build the grid and the buttons. Both buttons and ICloseable.Close
 * go through Collect, which calls the widget's OnClose.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Ecs;
using Engine.Hosting;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.Heroes;
using Game.Domain.Summons;
using Game.UI.Views.Summons;
using Game.UI.Widgets.Popups;
using Velmora.DropSystem;

namespace Game.UI.Widgets.Summons;

/// <summary>What the opened packs of a summon held, one card after the other.</summary>
public sealed class SummonDropMenuWidget(IReadOnlyList<SummonDropInfo> drops) : StatefulWidget
{
    /// <summary>Where the cards come from, on the canvas. Zero while nobody has said so.</summary>
    public static Vector2 DeattractorPosition { get; set; }

    public IReadOnlyList<SummonDropInfo> Drops => drops;

    public Action? OnClose { get; init; }
}

sealed class SummonDropMenuState : ViewState<SummonDropMenuWidget>, ISummonsDropMenuState, ICloseable
{
    const float NextCardSeconds = 0.35f;
    const int CardsInALine = 4;
    const float CardGap = 20;
    const float ButtonGap = 30;

    [Inject] readonly SummonsModel summons;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly GameHost host;
    [Inject] readonly World world;

    /// <summary>
    /// Filled once in InitState; BuildDrops and IsSingle read it and find it empty before then.
    /// </summary>
    SummonDropWidget[] cards = [];

    public SummonDropMenuState()
    {
        // BuildDrops is handed over, not called here, so it reads the cards at the time it runs.
        ContentState = CreateChild(BuildDrops);
        ButtonState = CreateChild(BuildButton);
    }

    public override WidgetViewReference View => UiConstants.Views.Summons.SummonDropMenu;

    public IState ContentState { get; }

    public IState ButtonState { get; }

    /// <summary>
    /// Also true when there is no card at all.
    /// </summary>
    public bool IsSingle => cards.Length < 2;

    /// <summary>
    /// The second button offers and buys this summon, whichever one the shown drops came from.
    /// </summary>
    SummonModel AvailableSummon => summons.Get(CoreConstants.Summons.SUMMON_SINGLE);

    void ICloseable.Close() => Collect();

    protected override void InitState()
    {
        // Starts with the heroes unlocked now and grows as cards are made, because Add returns
        // false for a key that is already there. With hero A unlocked, the drops A, B, B give
        // copy, new, copy. The type is tested first, so keys of other drops never enter the set.
        var known = heroes.UnlockedValues.Select(static hero => hero.Key).ToHashSet();
        var start = (float)host.Clock.UnscaledTime;
        // The index counts cards after the packs are taken apart, so each thing in a box gets its
        // own turn. The cards share one start time: the first is due at once, the fourth 1.05
        // seconds later.
        cards =
        [
            .. Widget.Drops.SelectMany(TakeApart).Select((info, index) => new SummonDropWidget(info)
            {
                ActivationTime = start + index * NextCardSeconds,
                IsCopy = info.Drop.ItemTypeIs(CoreConstants.DropTypes.HERO) && !known.Add(info.Drop.ItemKey),
            }),
        ];
    }

    // A pack may hold a box of several things.
    static IEnumerable<SummonDropInfo> TakeApart(SummonDropInfo pack) => DropUtils.GetAllDrops(pack.Drop).Select(drop => pack with { Drop = drop });

    GridFlow BuildDrops() => new(cards)
    {
        MaxPerLine = CardsInALine,
        Align = Alignment.Centre,
        VerticalAlign = Alignment.Centre,
        Gap = CardGap,
        LineGap = CardGap,
        Fills = true,
    };

    RowWidget BuildButton() => new(BuildCollectButton(), BuildOpenAndCollectButton()) { Gap = ButtonGap, Fills = true };

    PopupButtonWidget BuildCollectButton() =>
        new(UiConstants.ButtonKeys.COLLECT) { OnClick = Collect, ViewReference = UiConstants.Views.Gameplay.PauseResumeBtn };

    /// <summary>
    /// The title shows how many can be bought when the button is built. CollectAndPurchase reads
    /// the number again, so it buys what is available at the tap.
    /// </summary>
    Widget BuildOpenAndCollectButton() => !AvailableSummon.IsPurchaseAvailable ? new Empty() : new PopupButtonWidget(UiConstants.ButtonKeys.OPEN_X)
    {
        TitleArgs = [AvailableSummon.AvailableToPurchase.ToString()],
        OnClick = CollectAndPurchase,
        ViewReference = UiConstants.Views.Summons.OpenMoreButton,
    };

    void Collect() => Widget.OnClose?.Invoke();

    // The packs are opened as soon as this screen has gone.
    void CollectAndPurchase()
    {
        // Closing runs OnClose, which may change what can be bought, so availability is checked
        // after it.
        Collect();
        if (AvailableSummon.IsPurchaseAvailable)
            world.Execute(new PurchaseSummonCommand(AvailableSummon.Key, AvailableSummon.AvailableToPurchase));
    }
}
