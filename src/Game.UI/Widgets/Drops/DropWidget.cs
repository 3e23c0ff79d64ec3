/*
 * Turns a list of rewards into cards that appear in turn, and gives each card's data to the view
 * for its type. OneAfterTheOther merges equal rewards through StandsFor and With, and sets each
 * card's activation time. DropState then reads the finished widget and looks up heroes for rarity,
 * role and tier. Widgets are not changed when rewards merge; a new one takes the old one's place
 * in the list.
 */
using Engine.Ecs;
using Engine.Hosting;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Drops;
using Game.Domain.Heroes;
using Game.UI.Flows;
using Game.UI.Views.Drops;
using Velmora.DropSystem;
using Velmora.Numerics;

namespace Game.UI.Widgets.Drops;

/// <summary>The card of one reward.</summary>
public sealed class DropWidget(Drop drop) : StatefulWidget
{
    const float NextCardSeconds = 0.1f;
    /// <summary>
    /// Upper limit of the delay, counted from the moment the cards are made.
    /// </summary>
    const float LastCardSeconds = 2;

    public Drop Drop => drop;

    /// <summary>How many such rewards the card stands for.</summary>
    public int Count { get; init; } = 1;

    /// <summary>When the card reveals itself, in unscaled time.</summary>
    public float ActivationTime { get; init; }

    /// <summary>Cards that reveal themselves in turn; the last ones of a long list come together. Equal rewards share one.</summary>
    public static DropWidget[] OneAfterTheOther(IEnumerable<Drop> drops, Clock clock, float firstSeconds)
    {
        var cards = new List<DropWidget>();
        foreach (var drop in drops)
        {
            // A match is replaced where it stands and keeps its time, so cards stay in the order
            // in which their rewards first came up.
            var number = cards.FindIndex(card => card.StandsFor(drop));
            if (number >= 0)
                cards[number] = cards[number].With(drop);
            else
                cards.Add(new DropWidget(IsCurrency(drop) ? Currency(drop, DropUtils.AmountOf(drop)) : drop)
                {
                    // The new card is not in the list yet, so Count is its index. With
                    // firstSeconds at 0.1 the first card comes after 0.1 seconds and the sixth
                    // after 0.6; from the twentieth on, all come after 2.
                    ActivationTime = (float)clock.UnscaledTime + MathF.Min(firstSeconds + cards.Count * NextCardSeconds, LastCardSeconds),
                });
        }
        return [.. cards];
    }

    /// <summary>
    /// Currencies match whatever their amounts, so 50 and 70 of one currency become a card of 120.
    /// Other rewards must also agree in amount: two items of amount 1 give Count 2, but amounts 1
    /// and 2 stay apart.
    /// </summary>
    bool StandsFor(Drop other) => other.GetItemType() == drop.GetItemType() && other.ItemKey == drop.ItemKey
        && (IsCurrency(other) || DropUtils.AmountOf(other) == DropUtils.AmountOf(drop));

    // Amounts of a currency are added, other rewards counted.
    DropWidget With(Drop equal) => IsCurrency(equal)
        ? new DropWidget(Currency(equal, DropUtils.AmountOf(drop) + DropUtils.AmountOf(equal))) { ActivationTime = ActivationTime }
        : new DropWidget(drop) { Count = Count + 1, ActivationTime = ActivationTime };

    /// <summary>
    /// Rebuilds the drop with a BigDouble amount, so that sums are held in one amount type.
    /// </summary>
    static Drop Currency(Drop drop, BigDouble amount) => Drop.BigDouble(drop.GetItemType(), drop.ItemKey, amount);

    static bool IsCurrency(Drop drop) => drop.ItemTypeIs(CoreConstants.DropTypes.CURRENCY);
}

sealed class DropState : ViewState<DropWidget>, IDropState
{
    // Only the card of a hero shows a tier.
    const int AnyTier = 3;

    [Inject] readonly HeroesModel heroes;
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly World world;

    /// <summary>
    /// Any type other than hero or item gets the currency view.
    /// </summary>
    public override WidgetViewReference View => DropType switch
    {
        CoreConstants.DropTypes.HERO => UiConstants.Views.Drops.HeroDrop,
        CoreConstants.DropTypes.ITEM => UiConstants.Views.Drops.ItemDrop,
        _ => UiConstants.Views.Drops.CurrencyDrop,
    };

    public string DropType => Widget.Drop.GetItemType();

    public string ItemKey => Widget.Drop.ItemKey;

    public BigDouble DoubleAmount => currencies.Show(ItemKey, DropUtils.AmountOf(Widget.Drop));

    /// <summary>
    /// Gives 0 for a drop whose amount is not held as an Int; DoubleAmount covers those.
    /// </summary>
    public int Amount => Widget.Drop.AmountTypeIs(DropAmountType.Int) ? Widget.Drop.IntAmount : 0;

    public int Count => Widget.Count;

    public float ActivationTime => Widget.ActivationTime;

    /// <summary>
    /// Items carry their own rarity and heroes use their initial one; currencies get Rare as a
    /// filler.
    /// </summary>
    public string DropRarity => DropType == CoreConstants.DropTypes.ITEM ? Widget.Drop.GetItemRarity().ToString() : (Hero?.InitialRarity ?? HeroRarity.Rare).ToString();

    public string HeroDropRole => (Hero?.Role ?? HeroRole.Damage).ToString();

    public int HeroTier => Hero?.InitialTier ?? AnyTier;

    public bool FirstInit { get; set; } = true;

    /// <summary>
    /// The type is checked first because ItemKey names a hero only on a hero's drop.
    /// </summary>
    HeroModel? Hero => DropType == CoreConstants.DropTypes.HERO ? heroes.GetByKey(ItemKey) : null;

    public void OpenDropInfo()
    {
        if (DropType == CoreConstants.DropTypes.CURRENCY)
            world.InitiateFlow(new OpenCurrencyInfoFlow(ItemKey));
    }
}
