/*
 * Shows one entry of what summons can bring, with its weight and percentage. The state finds the
 * entry by the widget's key, and Drop takes the first drop of its definition, from which the type,
 * the item key and the rarity are read.
 */
using Game.Domain.Definitions;
using Game.Domain.Summons;
using Game.UI.Views.Summons;
using Velmora.DropSystem;

namespace Game.UI.Widgets.Summons;

/// <summary>One thing that a summon can bring.</summary>
public sealed class SummonDropChanceItemWidget(string dropKey) : StatefulWidget
{
    public string DropKey => dropKey;
}

sealed class SummonDropChanceItemState : ViewState<SummonDropChanceItemWidget>, ISummonDropChanceItemState
{
    [Inject] readonly SummonItemsModel items;

    public override WidgetViewReference View => UiConstants.Views.Summons.SummonDropChanceItem;

    public string DropKey => Widget.DropKey;

    public float Weight => SummonItem.Weight;

    public float Percent => SummonItem.DisplayedPercent;

    public string DropType => Drop.type;

    /// <summary>
    /// Each kind of drop keeps its key in a different field. A hero drop without a key gives an
    /// empty string, but a kind not listed throws, so new kinds must be added here.
    /// </summary>
    public string ItemKey => Drop switch
    {
        HeroDropDef hero => hero.heroKey ?? "",
        CurrencyDropDef currency => currency.currency,
        ItemDropDef item => item.item,
        var other => throw new InvalidOperationException($"Summons can't bring a {other.type}"),
    };

    public string ItemRarity => (Drop is ItemDropDef item ? (ItemsRarity)item.rarity : ItemsRarity.Common).ToString();

    public bool IsRare => SummonItem.IsRare;

    SummonItemModel SummonItem => items.Get(DropKey);

    DropDef Drop => LootboxDropDef.FirstOf(SummonItem.DropDef);
}
