using Engine.Audio;
using Engine.Hosting;
using Game.Domain.AdOffers;
using Game.Domain.Gameplay;
using Game.UI.Widgets.Alerts;
using Velmora.Advertising;

namespace Game.UI.Flows.Hub;

/// <summary>Shows an advertisement and gives the player what was offered for it. The callback comes after any attempt, watched or not.</summary>
public readonly record struct OpenAdOfferFlow(string OfferKey, Action? Callback = null) : IFlow;

[SkipInstallWithoutDependency(typeof(IAdvertising))]
sealed class OpenAdOfferFlowRunner(AdOffersModel offers, IAdvertising advertising, GameHost host) : IFlowRunner<OpenAdOfferFlow>
{
    public async Task Execute(FlowContext context, OpenAdOfferFlow flow)
    {
        if (!advertising.IsRewardedAvailable)
        {
            await context.RootNavigator.Alert(AlertDialogWidget.Ok("NO_ADVERTISING_AVAILABLE"));
            return;
        }
        if (!offers.TryGet(flow.OfferKey, out var offer))
        {
            Log.Error("can't find offer model");
            return;
        }

        if (await Watch(context, offer))
            await context.InitiateFlow(new DropOpeningFlow());
        if (offer.IsTimed)
            context.Execute(new HideTimedAdOfferCommand(offer.Key));
        flow.Callback?.Invoke();
    }

    async Task<bool> Watch(FlowContext context, AdOfferModel offer)
    {
        // The offer may go or change meanwhile.
        var rewards = offer.Rewards;
        // On the result screen of a mission the sounds of the battle are off already.
        var isWorldSilent = host.Sounds.GetVolume(SoundGroup.Effects) == 0;
        context.Execute(new PauseCommand());
        try
        {
            if (!await context.InitiateFlow(new ShowRewardedAdFlow(offer.Key), default(bool)))
                return false;
            context.Execute(new GrantAdOfferRewardCommand(offer.Key, rewards));
            return true;
        }
        finally
        {
            context.Execute(new UnpauseCommand());
            if (isWorldSilent)
                context.Execute(new DisableSessionSoundsCommand());
        }
    }
}
