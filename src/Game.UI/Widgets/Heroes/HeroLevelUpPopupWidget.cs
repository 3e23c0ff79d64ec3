/*
 * Shows the level-up menu in a popup and, on closing, tells the player how much power the hero has
 * gained meanwhile. InitState remembers the power at opening, and Close compares it with the
 * present one. The menu inside does the buying, so this state learns of new levels only through
 * the hero's model.
 */
using Engine.Ecs;
using Game.Domain.Heroes;
using Game.ECS.Events;
using Game.UI.Widgets.Currencies;
using Game.UI.Widgets.Popups;
using Velmora.Numerics;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.UI.Widgets.Heroes;

public sealed class HeroLevelUpPopupWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    public Action? OnClose { get; init; }
}

sealed class HeroLevelUpPopupState : HigherOrderState<HeroLevelUpPopupWidget>
{
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly EventChannel<AlertNotificationEvent> toasts;

    BigDouble cachedPower;

    HeroModel Hero => heroes.GetByGuid(Widget.HeroGuid);

    protected override void InitState() => cachedPower = Hero.PowerRating;

    protected override Widget Build(BuildContext context) => new PopupWidget("POPUP_HERO_LEVEL_UP")
    {
        Content = new HeroLevelUpMenuWidget(Widget.HeroGuid),
        Header = Hero.Slot is { AtMaxLevel: false } slot ? CurrencyWidget.BuildRow(slot.Price.Keys) : null,
        OnClose = Close,
    };

    void Close()
    {
        // The owner is told first and on each call, whether or not there is a gain to announce. A
        // hero opened at 100 and closed at 130 gives a toast of 30; a second call finds a gain of
        // 0 and stops at the check.
        Widget.OnClose?.Invoke();
        var gain = Hero.PowerRating - cachedPower;
        if (gain <= 0)
            return;
        // The popup can be asked to close again while it leaves.
        cachedPower += gain;
        toasts.NextFrame(new AlertNotificationEvent(AlertTypes.GENERIC, POWER_CHANGED, [BigString.ToString(gain)], withMove: true));
    }
}
