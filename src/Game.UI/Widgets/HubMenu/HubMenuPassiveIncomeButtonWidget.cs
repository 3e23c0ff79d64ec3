/*
 * Backs the passive income button: whether it is locked, whether it calls for attention, and what
 * a press does. The lock follows the radio tab, and both the notice and Open test it first.
 */
using Engine.Ecs;
using Game.Domain.MainTabs;
using Game.Domain.TimeRewards;
using Game.ECS.Events;
using Game.UI.Flows.Screens;
using Game.UI.Views.HubMenu;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.UI.Widgets.HubMenu;

public sealed class HubMenuPassiveIncomeButtonWidget : StatefulWidget;

sealed class HubMenuPassiveIncomeButtonState : ViewState<HubMenuPassiveIncomeButtonWidget>, IHubMenuPassiveIncomeButtonState
{
    [Inject] readonly TimeRewardsModel timeRewards;
    [Inject] readonly MainTabsModel mainTabs;
    [Inject] readonly World world;
    [Inject] readonly EventChannel<AlertNotificationEvent> toasts;

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuPassiveIncomeButton;

    /// <summary>
    /// The lock is tested first, so a locked button gives no notice. After that either a
    /// collectable reward or a single reward with CanFreeMultCollect is enough.
    /// </summary>
    public bool Notify =>
        !IsLocked && (timeRewards.AnyRewardCanBeCollected || timeRewards.TryFind(static reward => reward.CanFreeMultCollect, out _));

    // The income comes with the radio.
    public bool IsLocked => !mainTabs.Get(CoreConstants.MainTabs.RADIO).IsUnlocked;

    /// <summary>
    /// A locked press is answered with a toast that names the radio tab, and no menu opens.
    /// </summary>
    public void Open()
    {
        if (IsLocked)
            toasts.NextFrame(AlertNotificationEvent.Refusal(AlertTutorialUnlock(CoreConstants.MainTabs.RADIO)));
        else
            world.InitiateFlow(new OpenPassiveIncomeMenuFlow());
    }
}
