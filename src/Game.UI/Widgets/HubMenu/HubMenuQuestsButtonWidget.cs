/*
 * Backs the quests button. It is locked until the quests tutorial is completed, and then signals
 * when a quest can be finished or a pass has rewards waiting. Quests and passes that belong to the
 * special quests count only once their own tutorial has begun.
 */
using Engine.Ecs;
using Game.Domain.Quests;
using Game.Domain.RewardsPasses;
using Game.Domain.Tutorials;
using Game.ECS.Events;
using Game.UI.Flows.Screens;
using Game.UI.Views.HubMenu;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.UI.Widgets.HubMenu;

public sealed class HubMenuQuestsButtonWidget : StatefulWidget;

sealed class HubMenuQuestsButtonState : ViewState<HubMenuQuestsButtonWidget>, IHubMenuQuestsButtonState
{
    [Inject] readonly QuestsGoalsModel quests;
    [Inject] readonly RewardsPassesModel passes;
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly World world;
    [Inject] readonly EventChannel<AlertNotificationEvent> toasts;

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuQuestsButton;

    /// <summary>
    /// A finished quest under the special quests pass gives no notice before that lesson starts, so
    /// the player is not called to something out of reach. A quest with no pass key does count,
    /// since null differs from the special key.
    /// </summary>
    public bool Notify => !IsLocked
        && (quests.TryFind(quest => quest.CanBeFinished && CanReach(quest.Quest.PassKey), out _)
            || passes.TryFind(pass => pass.HasRewardsToCollect && CanReach(pass.Key), out _));

    /// <summary>
    /// Here the lesson has to be completed; being active is not enough, unlike for the special
    /// quests.
    /// </summary>
    public bool IsLocked => !tutorials.Quests.IsCompleted;

    public void Open()
    {
        if (IsLocked)
            toasts.NextFrame(AlertNotificationEvent.Refusal(AlertTutorialUnlock(tutorials.Quests.Key)));
        else
            world.InitiateFlow(new OpenQuestsMenuFlow());
    }

    // The special quests have a lesson of their own.
    bool CanReach(string? passKey) => passKey != CoreConstants.RewardsPass.SPECIAL_QUESTS_REWARDS || tutorials.SpecialQuests.IsCompletedOrActive;
}
