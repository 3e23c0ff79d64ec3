/*
 * Sets the status of a stored purchase to CANCELLED and changes nothing else on it; the command
 * carries only the guid by which the handler finds it.
 */
namespace Velmora.Purchasing;

/// <summary>Notes that the player changed their mind.</summary>
public readonly record struct CancelPurchaseCommand(string PurchaseGuid) : ICommand;

[SkipInstallWithoutDependency(typeof(IPurchasing))]
sealed class CancelPurchaseCommandHandler(UdPurchasesRepo purchasesRepo) : ICommandHandler<CancelPurchaseCommand>
{
    public void Execute(CommandContext context, CancelPurchaseCommand command) =>
        purchasesRepo.Get(command.PurchaseGuid).Status.Value = UdPurchaseStatus.CANCELLED;
}
