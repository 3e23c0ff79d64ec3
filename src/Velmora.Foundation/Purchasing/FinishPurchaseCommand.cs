namespace Velmora.Purchasing;

/// <summary>Gives what comes with a payment beside the rewards, in the same transaction. The game has the handler.</summary>
public readonly record struct FinishPurchaseCommand(string ItemKey) : ICommand;
