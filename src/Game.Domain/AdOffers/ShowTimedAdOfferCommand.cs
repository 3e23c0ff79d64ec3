using Velmora.Advertising;

namespace Game.Domain.AdOffers;

/// <summary>An offer comes, with something new in it. Without an advertisement to watch it stays away.</summary>
public readonly record struct ShowTimedAdOfferCommand(string OfferKey) : ICommand;

[SkipInstallWithoutDependency(typeof(IAdvertising))]
sealed class ShowTimedAdOfferCommandHandler(AdOffersModel offers, IAdvertising advertising) : ICommandHandler<ShowTimedAdOfferCommand>
{
    public void Execute(CommandContext context, ShowTimedAdOfferCommand command)
    {
        if (!advertising.IsRewardedAvailable || !offers.TryGet(command.OfferKey, out var offer))
            return;
        offer.HideTimer = 0;
        offer.ShowTimer = offer.Def.showTimeSeconds;
        context.Execute(new ConfigureAdOfferRewardCommand(offer.Key));
    }
}
