/*
 * Runs a store card that is a free gift, an advertisement offer or a wait. CanFreeCollect needs
 * IsReady and CanWatch needs its opposite, so they exclude each other, and Collect follows the
 * same two. While the offer can be watched, the shown currency and amount both switch to its
 * reward.
 */
using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.AdOffers;
using Game.Domain.Currencies;
using Game.Domain.Store;
using Game.UI.Flows.Hub;
using Game.UI.Views.Store;
using Velmora.DropSystem;
using Velmora.Numerics;

namespace Game.UI.Widgets.Store;

/// <summary>Something that the store gives away from time to time. Until then it may offer something for an advertisement.</summary>
public sealed class StoreGiftItemWidget(string giftKey) : StatefulWidget
{
    public string GiftKey => giftKey;
}

sealed class StoreGiftItemState : ViewState<StoreGiftItemWidget>, IStoreGiftItemState
{
    // The bar is a few hundred pixels wide; it need not move in every frame.
    const int ProgressDigits = 3;

    [Inject] readonly StoreGiftsModel gifts;
    [Inject] readonly AdOffersModel adOffers;
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly World world;

    readonly Computed<Drop?> adReward;
    readonly Computed<BigDouble> giftAmount;
    readonly Computed<int> remainingSeconds;
    readonly Computed<float> timeProgress;

    public StoreGiftItemState()
    {
        // Null unless the offer can be watched, which makes CurrencyKey and Amount fall back to
        // the gift together. An active offer must have at least one reward, as the first is taken
        // unchecked.
        adReward = new(StateLifetime, () => CanWatch ? AdOffer.Rewards[0] : null);
        giftAmount = new(StateLifetime, () => Model.Amount);
        // Capped before the cast, so a longer wait shows as int.MaxValue and can't overflow.
        remainingSeconds = new(StateLifetime, () => (int)Math.Min(Model.RemainingSeconds, int.MaxValue));
        // Rounds first, then turns the share round: 0.25049 becomes 0.25 and is shown as 0.75.
        timeProgress = new(StateLifetime, () => 1 - MathF.Round(Model.TimeProgress, ProgressDigits));
    }

    public override WidgetViewReference View => UiConstants.Views.Store.StoreGiftItem;

    public string CurrencyKey => adReward.Value?.ItemKey ?? FreeCurrencyKey;

    public string FreeCurrencyKey => Model.CurrencyKey;

    public BigDouble Amount => currencies.Show(CurrencyKey, adReward.Value?.BigDoubleAmount ?? giftAmount.Value);

    public int RemainingSeconds => remainingSeconds.Value;

    public bool IsReady => Model.IsReady;

    public bool CanFreeCollect => IsReady && Model.IsAvailable;

    public bool CanWatch => !IsReady && AdOffer.IsActive;

    public float TimeProgress => timeProgress.Value;

    StoreGiftModel Model => gifts.Get(Widget.GiftKey);

    AdOfferModel AdOffer => adOffers.Get(CoreConstants.AdOffers.IN_APP_BOOSTERS);

    /// <summary>
    /// Does nothing when neither case holds, as with a gift that is ready but not available.
    /// </summary>
    public void Collect()
    {
        if (CanFreeCollect)
            world.Execute(new CollectStoreGiftCommand(Widget.GiftKey));
        else if (CanWatch)
            world.InitiateFlow(new OpenAdOfferFlow(AdOffer.Key));
    }
}
