using Engine.Ecs;
using Engine.Hosting;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.UI.Flows;
using Game.UI.Views.Drops;
using Velmora.DropSystem;
using Velmora.Numerics;

namespace Game.UI.Widgets.Drops;

/// The card of one reward.
public sealed class DropWidget(Drop drop) : StatefulWidget
{
    const float NextCardSeconds = 0.1f;
    const float LastCardSeconds = 2;

    public Drop Drop => drop;

    /// How many such rewards the card stands for.
    public int Count { get; init; } = 1;

    /// When the card reveals itself, in unscaled time.
    public float ActivationTime { get; init; }

    /// Cards that reveal themselves in turn; the last ones of a long list come together. Equal rewards share one.
    public static DropWidget[] OneAfterTheOther(IEnumerable<Drop> drops, Clock clock, float firstSeconds) =>
    [
        .. drops.GroupBy(KindOf, Merge).Select((card, index) => new DropWidget(card.Drop)
        {
            Count = card.Count,
            ActivationTime = (float)clock.UnscaledTime + MathF.Min(firstSeconds + index * NextCardSeconds, LastCardSeconds),
        }),
    ];

    static (string Type, string Key, BigDouble Amount) KindOf(Drop drop) =>
        (drop.GetItemType(), drop.ItemKey, IsCurrency(drop) ? 0 : DropUtils.AmountOf(drop));

    static (Drop Drop, int Count) Merge((string Type, string Key, BigDouble) kind, IEnumerable<Drop> equal) => IsCurrency(equal.First())
        ? (Drop.BigDouble(kind.Type, kind.Key, equal.Aggregate((BigDouble)0, static (sum, drop) => sum + DropUtils.AmountOf(drop))), 1)
        : (equal.First(), equal.Count());

    static bool IsCurrency(Drop drop) => drop.ItemTypeIs(CoreConstants.DropTypes.CURRENCY);
}

sealed class DropState : ViewState<DropWidget>, IDropState
{
    // Only the card of a hero shows a tier.
    const int AnyTier = 3;

    [Inject] readonly HeroesModel heroes;
    [Inject] readonly World world;

    public override WidgetViewReference View => DropType switch
    {
        CoreConstants.DropTypes.HERO => UiConstants.Views.Drops.HeroDrop,
        CoreConstants.DropTypes.ITEM => UiConstants.Views.Drops.ItemDrop,
        _ => UiConstants.Views.Drops.CurrencyDrop,
    };

    public string DropType => Widget.Drop.GetItemType();

    public string ItemKey => Widget.Drop.ItemKey;

    public BigDouble DoubleAmount => DropUtils.AmountOf(Widget.Drop);

    public int Amount => Widget.Drop.AmountTypeIs(DropAmountType.Int) ? Widget.Drop.IntAmount : 0;

    public int Count => Widget.Count;

    public float ActivationTime => Widget.ActivationTime;

    // An item carries its rarity in the place of an amount.
    public string DropRarity => DropType == CoreConstants.DropTypes.ITEM ? ((ItemsRarity)Amount).ToString() : (Hero?.InitialRarity ?? HeroRarity.Rare).ToString();

    public string HeroDropRole => (Hero?.Role ?? HeroRole.Damage).ToString();

    public int HeroTier => Hero?.InitialTier ?? AnyTier;

    public bool FirstInit { get; set; } = true;

    HeroModel? Hero => DropType == CoreConstants.DropTypes.HERO ? heroes.GetByKey(ItemKey) : null;

    public void OpenDropInfo()
    {
        if (DropType == CoreConstants.DropTypes.CURRENCY)
            world.InitiateFlow(new OpenCurrencyInfoFlow(ItemKey));
    }
}
