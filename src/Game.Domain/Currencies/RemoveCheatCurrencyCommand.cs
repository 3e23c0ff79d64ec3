namespace Game.Domain.Currencies;

/// <summary>Takes an amount of a currency away, or all of it if the player has less.</summary>
public readonly record struct RemoveCheatCurrencyCommand(string CurrencyKey, BigDouble Amount) : ICommand;

sealed class RemoveCheatCurrencyCommandHandler(CurrenciesModel currencies) : ICommandHandler<RemoveCheatCurrencyCommand>
{
    public void Execute(CommandContext context, RemoveCheatCurrencyCommand command)
    {
        if (currencies.TryGet(command.CurrencyKey, out var currency))
            currency.Data.RemoveAmount(BigDouble.Min(command.Amount, currency.Amount));
    }
}
