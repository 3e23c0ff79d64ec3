/*
 * Marks a stored purchase as completed, queues each of its drops through a further command, then
 * runs the game's FinishPurchaseCommand and requests a save.
 */
using Velmora.DropSystem;

namespace Velmora.Purchasing;

/// <summary>Gives the player what they paid for.</summary>
public readonly record struct CompletePurchaseCommand(string PurchaseGuid, string? TransactionId) : ICommand;

[SkipInstallWithoutDependency(typeof(IPurchasing))]
sealed class CompletePurchaseCommandHandler(UdPurchasesRepo purchasesRepo) : ICommandHandler<CompletePurchaseCommand>
{
    public void Execute(CommandContext context, CompletePurchaseCommand command)
    {
        var purchase = purchasesRepo.Get(command.PurchaseGuid);
        purchase.Status.Value = UdPurchaseStatus.COMPLETED;
        purchase.TransactionId.Value = command.TransactionId;
        foreach (var drop in purchase.Drops)
            context.Execute(new QueueDropCommand(drop, DropSourceType.Iap, "purchase", purchase.PurchaseKey.Value));
        context.Execute(new FinishPurchaseCommand(purchase.ItemKey.Value));
        // Comes after the status and rewards have changed. CompletePurchaseFlow checks
        // IsSaveFailing once this command returns, and only then confirms the payment.
        context.RequestUserDataSave();
    }
}
