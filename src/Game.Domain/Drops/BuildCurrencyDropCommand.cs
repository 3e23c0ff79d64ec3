/*
 * Turns a currency row into a reward with a fixed amount, so that opening it later draws nothing
 * again.
 */
using Game.Domain.Currencies;
using Velmora.DropSystem;

namespace Game.Domain.Drops;

public readonly record struct BuildCurrencyDropCommand(CurrencyDropDef Def) : ICommand<Drop>;

sealed class BuildCurrencyDropCommandHandler(CurrenciesModel currencies) : ICommandHandler<BuildCurrencyDropCommand, Drop>
{
    public Drop Execute(CommandContext context, BuildCurrencyDropCommand command) =>
        Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, command.Def.currency, DrawAmount(command.Def));

    // With two bounds the amount is random; a single bound only limits it.
    BigDouble DrawAmount(CurrencyDropDef def)
    {
        // Both bounds together replace the amount and the formula, which are then ignored. With
        // bounds 10 and 20, a draw of 0.25 gives 10 + 10 * 0.25 = 12.5.
        if (def is { min: { } least, max: { } most })
            return least + (most - least) * RandomUtils.Source.NextDouble();
        // The formula's result is added to the plain amount, and a missing amount counts as 0.
        BigDouble amount = def.amount ?? 0;
        if (def.formulaAmount != null)
            amount += currencies.Get(def.currency).BuildAmount(def);
        // A single lower bound of 10 raises 4 to 10 and leaves 15 alone.
        if (def.min is { } min)
            return BigDouble.Max(min, amount);
        return def.max is { } max ? BigDouble.Min(max, amount) : amount;
    }
}
