using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.AdOffers;
using Game.Domain.Currencies;
using Game.UI.Flows.Hub;
using Game.UI.Views.AdOffers;
using Velmora.Advertising;
using Velmora.Numerics;

namespace Game.UI.Widgets.AdOffers;

/// <summary>A reward that waits in the hub for a while, for whoever watches an advertisement.</summary>
public sealed class AdOfferRandomCurrencyWidget : StatefulWidget
{
    /// <summary>The currency.</summary>
    public required string ItemKey { get; init; }

    public BigDouble Amount { get; init; }
}

sealed class AdOfferRandomCurrencyState : ViewState<AdOfferRandomCurrencyWidget>, IAdOfferRandomCurrencyState
{
    readonly Computed<int> showTime;

    [Inject] readonly IAdvertising advertising;
    [Inject] readonly AdOffersModel adOffers;
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly World world;

    // The timer runs every frame, the view needs whole seconds.
    public AdOfferRandomCurrencyState() => showTime = new(StateLifetime, () => (int)Model.ShowTimer);

    public override WidgetViewReference View => UiConstants.Views.AdOffers.AdOfferRandomCurrency;

    public BigDouble Amount => currencies.Show(CurrencyKey, Widget.Amount);

    public string CurrencyKey => Widget.ItemKey;

    public int ShowTime => showTime.Value;

    public bool IsAvailable => advertising.IsRewardedAvailable && Model.IsActive;

    AdOfferModel Model => adOffers.Get(CoreConstants.AdOffers.RANDOM_CURRENCY);

    public void Open()
    {
        if (IsAvailable)
            world.InitiateFlow(new OpenAdOfferFlow(Model.Key));
    }
}
