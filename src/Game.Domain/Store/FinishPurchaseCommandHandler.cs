using Velmora.Purchasing;

namespace Game.Domain.Store;

/// What is paid for is always a card of the store.
sealed class FinishPurchaseCommandHandler(StoreItemsModel storeItems) : ICommandHandler<FinishPurchaseCommand>
{
    public void Execute(CommandContext context, FinishPurchaseCommand command)
    {
        if (storeItems.FindGoods(command.ItemKey) is { } goods)
            context.Execute(new FinishPurchaseStoreCurrencyCommand(goods.Key));
    }
}
