/*
 * Lets a cheat add to a currency through the normal AddAmount path, so a cap still applies.
 */
namespace Game.Domain.Currencies;

public readonly record struct AddCheatCurrencyCommand(string CurrencyKey, BigDouble Amount) : ICommand;

sealed class AddCheatCurrencyCommandHandler(CurrenciesModel currencies) : ICommandHandler<AddCheatCurrencyCommand>
{
    public void Execute(CommandContext context, AddCheatCurrencyCommand command)
    {
        // An unknown key does nothing.
        if (currencies.TryGet(command.CurrencyKey, out var currency))
            currency.AddAmount(command.Amount);
    }
}
