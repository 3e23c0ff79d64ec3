/*
 * Withdraws the previous selection, then draws up to Amount different unlocked orders by weight
 * and sets the saved flag that each order's model reads back.
 */
namespace Game.Domain.SpecialOrders;

/// <summary>Draws the orders of the day. Those of yesterday may be among them.</summary>
public readonly record struct MarkSpecialOrdersAvailableForSelectionCommand(int Amount) : ICommand;

sealed class MarkSpecialOrdersAvailableForSelectionCommandHandler(SpecialOrdersModel orders) : ICommandHandler<MarkSpecialOrdersAvailableForSelectionCommand>
{
    public void Execute(CommandContext context, MarkSpecialOrdersAvailableForSelectionCommand command)
    {
        foreach (var order in orders.Values)
            if (order.AvailableForSelection)
                order.Data.AvailableForSelection.Value = false;

        // This list is a copy, so a drawn order can be taken out and not come twice. With 2
        // unlocked orders and an Amount of 3, the draw ends after 2.
        var candidates = orders.Values.Where(static order => order.IsUnlocked).ToList();
        for (var drawn = 0; drawn < command.Amount && candidates.Count > 0; drawn++)
        {
            var order = RandomUtils.GetRandomElementWithIntervals(candidates, static order => order.OrderWeight);
            order.Data.AvailableForSelection.Value = true;
            candidates.Remove(order);
        }
    }
}
