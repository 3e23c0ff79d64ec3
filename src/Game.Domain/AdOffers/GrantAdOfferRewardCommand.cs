/*
 * Packs the rewards of the command into one loot box, queues it as a drop from ads, adds one to
 * the count of watched ads and starts the offer's pause.
 */
using Velmora.DropSystem;
using Velmora.GameProperties;

namespace Game.Domain.AdOffers;

/// <summary>The player has watched the advertisement and gets what was offered for it.</summary>
public readonly record struct GrantAdOfferRewardCommand(string OfferKey, IReadOnlyCollection<Drop> Rewards) : ICommand;

sealed class GrantAdOfferRewardCommandHandler(AdOffersModel offers) : ICommandHandler<GrantAdOfferRewardCommand>
{
    public void Execute(CommandContext context, GrantAdOfferRewardCommand command)
    {
        var box = Drop.LootBox(CoreConstants.DropTypes.LOOTBOX, command.OfferKey, [.. command.Rewards]);
        context.Execute(new QueueDropCommand(box, DropSourceType.Ads, "ad_offer " + command.OfferKey, command.OfferKey));
        context.Execute(new IncrementGamePropertyIntCommand(GameProperties.Ints.AdWatchedCount, 1));
        // An unknown key skips only the pause; the drop and the count have gone through by then.
        if (offers.TryGet(command.OfferKey, out var offer))
            offer.BeginPause();
    }
}
