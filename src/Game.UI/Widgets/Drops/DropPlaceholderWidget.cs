/*
 * Shows what kind of reward can be expected, without holding a real Drop. Of turns a drop
 * definition into a widget, filling only the properties that fit its type, and the state passes
 * them to one view shared by all types. Properties that do not apply to the type give a fallback,
 * so the view must look at DropType first.
 */
using Engine.Ecs;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Items;
using Game.UI.Flows;
using Game.UI.Views.Drops;
using Velmora.DropSystem;
using Velmora.Numerics;

namespace Game.UI.Widgets.Drops;

/// <summary>A reward that is promised, not given yet.</summary>
public sealed class DropPlaceholderWidget(string dropType) : StatefulWidget
{
    /// <summary>"hero", "currency" or "item".</summary>
    public string DropType => dropType;

    /// <summary>What kind of item it is.</summary>
    public SlotType SlotType { get; init; }

    /// <summary>Which hero or currency it is.</summary>
    public string DropItemKey { get; init; } = "Bucks";

    /// <summary>
    /// Of sets 1 for a hero and asks getAmount for a currency; for items it is left at its default.
    /// </summary>
    public BigDouble Amount { get; init; }

    public bool IsSummonDrop { get; init; }

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Drops.DropPlaceholder;

    /// <summary>What a table promises. Amounts of currencies may depend on how far the player is.</summary>
    public static DropPlaceholderWidget Of(DropDef drop, WidgetViewReference view, SharedItemsModel items, Func<CurrencyDropDef, BigDouble> getAmount) => LootboxDropDef.FirstOf(drop) switch
    {
        CurrencyDropDef currency => new(currency.type) { DropItemKey = currency.currency, Amount = getAmount(currency), ViewReference = view },
        HeroDropDef hero => new(hero.type) { DropItemKey = hero.heroKey ?? CoreConstants.Heroes.RANDOM_HERO, Amount = 1, ViewReference = view },
        ItemDropDef item => new(item.type) { SlotType = items.Get(item.item).SlotType, ViewReference = view },
        _ => new(drop.type) { ViewReference = view },
    };
}

sealed class DropPlaceholderState : ViewState<DropPlaceholderWidget>, IDropPlaceholderState
{
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly World world;

    public override WidgetViewReference View => Widget.ViewReference;

    public string SlotType => Widget.SlotType.ToString();

    public string DropType => Widget.DropType;

    /// <summary>
    /// For other types this is a fixed hero's key, because DropItemKey then does not name a hero.
    /// </summary>
    public string HeroKey => DropType == CoreConstants.DropTypes.HERO ? Widget.DropItemKey : "HeroAssaultJohn";

    /// <summary>
    /// Guards against DropItemKey holding a hero's key, which is no currency.
    /// </summary>
    public string CurrencyKey => IsCurrency ? Widget.DropItemKey : CoreConstants.Currencies.BUCKS;

    /// <summary>
    /// Uses DropItemKey itself, not CurrencyKey, so a hero's key is passed to Show as well. An item
    /// made by Of passes the default key "Bucks".
    /// </summary>
    public BigDouble Amount => currencies.Show(Widget.DropItemKey, Widget.Amount);

    public bool IsSummonDrop => Widget.IsSummonDrop;

    bool IsCurrency => DropType == CoreConstants.DropTypes.CURRENCY;

    public void OpenDropInfo()
    {
        // Only currencies have an info screen here; a tap on a hero or an item does nothing.
        if (IsCurrency)
            world.InitiateFlow(new OpenCurrencyInfoFlow(CurrencyKey));
    }
}
