/*
 * Pays out a store gift as a queued currency drop and starts its waiting time anew; an unknown
 * gift or one that is not ready is logged and changes nothing.
 */
using Engine.Hosting;
using Velmora.DropSystem;

namespace Game.Domain.Store;

public readonly record struct CollectStoreGiftCommand(string GiftKey) : ICommand;

sealed class CollectStoreGiftCommandHandler(StoreGiftsModel gifts, ITimeService time) : ICommandHandler<CollectStoreGiftCommand>
{
    public void Execute(CommandContext context, CollectStoreGiftCommand command)
    {
        if (!gifts.TryGet(command.GiftKey, out var gift))
        {
            Log.Error($"No gift with key {command.GiftKey}");
            return;
        }
        if (!gift.IsReady)
        {
            Log.Error($"Gift {gift.Key} is not ready");
            return;
        }
        var drop = Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, gift.CurrencyKey, gift.Amount);
        context.Execute(new QueueDropCommand(drop, DropSourceType.InGame, "gift", gift.CurrencyKey));
        // ReadyTime is this moment plus the gift's delay, so IsReady turns false until the delay
        // has passed.
        gift.Data.LastCollect.Value = time.Now;
    }
}
