using Game.Domain.AdOffers;
using Velmora.Advertising;

namespace Game.ECS.Systems.AdOffers;

/// <summary>Lets offers come and go.</summary>
public sealed class TimedAdOffersUpdateSystem(AdOffersModel offers, IAdvertising advertising) : SystemBase
{
    public override void OnUpdate(float deltaTime)
    {
        foreach (var offer in offers.Values)
            if (offer is { IsTimed: true, IsUnlocked: true })
                Update(offer, deltaTime);
    }

    void Update(AdOfferModel offer, float deltaTime)
    {
        if (offer.ShowTimer > 0)
        {
            offer.ShowTimer -= deltaTime;
            if (offer.ShowTimer <= 0 || !advertising.IsRewardedAvailable)
                World.Execute(new HideTimedAdOfferCommand(offer.Key));
            return;
        }
        if (offer.HideTimer > 0)
            offer.HideTimer -= deltaTime;
        // An offer whose time has come waits until there is something to watch.
        if (offer.HideTimer <= 0 && advertising.IsRewardedAvailable)
            World.Execute(new ShowTimedAdOfferCommand(offer.Key));
    }
}
