/*
 * Sets a stored purchase to FAILED and keeps the given message beside the status. The handler
 * looks the purchase up by guid, so it must have been recorded beforehand.
 */
namespace Velmora.Purchasing;

/// <summary>Notes why the store refused.</summary>
public readonly record struct FailPurchaseCommand(string PurchaseGuid, string FailMessage) : ICommand;

[SkipInstallWithoutDependency(typeof(IPurchasing))]
sealed class FailPurchaseCommandHandler(UdPurchasesRepo purchasesRepo) : ICommandHandler<FailPurchaseCommand>
{
    public void Execute(CommandContext context, FailPurchaseCommand command)
    {
        var purchase = purchasesRepo.Get(command.PurchaseGuid);
        purchase.Status.Value = UdPurchaseStatus.FAILED;
        purchase.FailMessage.Value = command.FailMessage;
    }
}
