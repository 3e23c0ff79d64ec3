/*
 * Adds the amount of a currency reward to the player's currency.
 */
using Engine.Hosting;
using Game.Domain.Currencies;
using Velmora.DropSystem;

namespace Game.Domain.Drops;

public readonly record struct OpenCurrencyDropCommand(Drop Drop) : ICommand;

sealed class OpenCurrencyDropCommandHandler(CurrenciesModel currencies) : ICommandHandler<OpenCurrencyDropCommand>
{
    public void Execute(CommandContext context, OpenCurrencyDropCommand command)
    {
        // A wrong type means that the caller sent the reward to the wrong handler, so it throws.
        // An unknown key may come from an old saved reward, so it is only logged and the remaining
        // rewards can still be given.
        if (!command.Drop.ItemTypeIs(CoreConstants.DropTypes.CURRENCY))
            throw new InvalidOperationException("Not a currency drop");
        if (currencies.TryGet(command.Drop.ItemKey, out var currency))
            currency.AddAmount(DropUtils.AmountOf(command.Drop));
        else
            Log.Error($"Invalid currency drop key '{command.Drop.ItemKey}'");
    }
}
