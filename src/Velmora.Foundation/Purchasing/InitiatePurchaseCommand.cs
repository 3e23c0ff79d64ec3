using Velmora.DropSystem;

namespace Velmora.Purchasing;

/// <summary>Notes a purchase, and saves that, before the store is asked. The answer is the id of its record.</summary>
public readonly record struct InitiatePurchaseCommand(
    string PurchaseKey, string ItemKey, int PriceCents, string IapCurrencyCode, double IapCurrencyAmount, IReadOnlyList<Drop> Drops) : ICommand<string>;

[SkipInstallWithoutDependency(typeof(IPurchasing))]
sealed class InitiatePurchaseCommandHandler(UdPurchasesRepo purchasesRepo, ITimeService timeService) : ICommandHandler<InitiatePurchaseCommand, string>
{
    public string Execute(CommandContext context, InitiatePurchaseCommand command)
    {
        var guid = Guid.NewGuid().ToString();
        var purchase = purchasesRepo.Lookup.Create(guid);
        purchase.PurchaseKey.Value = command.PurchaseKey;
        purchase.ItemKey.Value = command.ItemKey;
        purchase.Status.Value = UdPurchaseStatus.INITIATED;
        purchase.Date.Value = timeService.Now;
        purchase.Price.Value = command.PriceCents;
        purchase.IapCode.Value = command.IapCurrencyCode;
        purchase.IapAmount.Value = command.IapCurrencyAmount;
        purchase.Drops.AddRange(command.Drops);
        context.RequestUserDataSave();
        return guid;
    }
}
