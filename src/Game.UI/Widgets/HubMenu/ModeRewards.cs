/*
 * Builds rows of reward placeholders, drawn with the view and the alignment that the caller
 * passes. Special orders get a fixed row without amounts, while a tower's row is made from its own
 * currency rewards, each with its amount.
 */
using Engine.Canvas;
using Engine.Widgets.Layout;
using Game.Domain.Definitions;
using Game.Domain.EndlessTowers;
using Game.UI.Widgets.Drops;
using Game.UI.Widgets.Screens;

namespace Game.UI.Widgets.HubMenu;

/// <summary>What the battles off the campaign's road can pay.</summary>
static class ModeRewards
{
    /// <summary>
    /// Handed to the tower's row alone. The row of special orders has a fixed length: one currency
    /// and four slots make five.
    /// </summary>
    const int RewardsThatFit = 5;
    const float Gap = 16;

    /// <summary>The kinds of things; how much of them depends on the fight.</summary>
    public static RowWidget OfSpecialOrders(WidgetViewReference view, Alignment align) => new(
    [
        new DropPlaceholderWidget(CoreConstants.DropTypes.CURRENCY) { DropItemKey = CoreConstants.Currencies.REPAIR_KIT, ViewReference = view },
        .. from slot in (SlotType[])[SlotType.Head, SlotType.Body, SlotType.Legs, SlotType.Shoes]
           select new DropPlaceholderWidget(CoreConstants.DropTypes.ITEM) { SlotType = slot, ViewReference = view },
    ])
    {
        Align = align,
        Gap = Gap,
        Fills = true,
    };

    /// <summary>What the next floor pays.</summary>
    public static Widget Of(EndlessTowerModel? tower, WidgetViewReference view, Alignment align)
    {
        // Without a tower the caller still gets a widget that it can place, so it needs no null
        // check of its own.
        if (tower == null)
            return new Empty();
        Widget[] rewards =
        [
            .. from reward in tower.CurrencyRewards
               select new DropPlaceholderWidget(CoreConstants.DropTypes.CURRENCY) { DropItemKey = reward.Key, Amount = reward.Value, ViewReference = view },
        ];
        return LongRow.Of(rewards, RewardsThatFit, Gap, align);
    }
}
