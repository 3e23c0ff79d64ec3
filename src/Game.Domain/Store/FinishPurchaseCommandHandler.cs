using Velmora.Purchasing;

namespace Game.Domain.Store;

/// <summary>Everything that is sold for real money is a card of the store.</summary>
sealed class FinishPurchaseCommandHandler(StoreItemsModel storeItems) : ICommandHandler<FinishPurchaseCommand>
{
    public void Execute(CommandContext context, FinishPurchaseCommand command)
    {
        if (storeItems.FindGoods(command.ItemKey) is { } goods)
            context.Execute(new FinishPurchaseStoreCurrencyCommand(goods.Key));
    }
}
