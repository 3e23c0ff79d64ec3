/*
 * Puts the tier-up menu into a popup whose header shows the currencies that the hero's next tier
 * costs. Closing is passed straight to the owner, with nothing to settle here.
 */
using Game.Domain.Heroes;
using Game.UI.Widgets.Currencies;
using Game.UI.Widgets.Popups;

namespace Game.UI.Widgets.Heroes;

public sealed class HeroTierUpPopupWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    public Action? OnClose { get; init; }
}

sealed class HeroTierUpPopupState : HigherOrderState<HeroTierUpPopupWidget>
{
    [Inject] readonly HeroesModel heroes;

    protected override Widget Build(BuildContext context) => new PopupWidget("POPUP_KEY_TIER_UP")
    {
        Content = new HeroTierUpMenuWidget(Widget.HeroGuid),
        Header = CurrencyWidget.BuildRow(heroes.GetByGuid(Widget.HeroGuid).TierUpPrice.Keys),
        OnClose = Widget.OnClose,
    };
}
