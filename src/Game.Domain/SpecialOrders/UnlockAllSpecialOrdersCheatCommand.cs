/*
 * Adds a kill to the boss that each order names as its condition; an order's own unlock formula
 * must still hold before it unlocks.
 */
using Game.Domain.Units;

namespace Game.Domain.SpecialOrders;

/// <summary>Counts every boss that an order waits for as beaten.</summary>
public readonly record struct UnlockAllSpecialOrdersCheatCommand : ICommand;

sealed class UnlockAllSpecialOrdersCheatCommandHandler(SpecialOrdersModel orders, UnitsModel units) : ICommandHandler<UnlockAllSpecialOrdersCheatCommand>
{
    public void Execute(CommandContext context, UnlockAllSpecialOrdersCheatCommand command)
    {
        // A boss that two orders name gets two kills.
        foreach (var order in orders.Values)
            if (order.ConditionBossKey is { } key && units.TryGet(key, out var boss))
                boss.Data.GlobalKillCount.Value++;
    }
}
