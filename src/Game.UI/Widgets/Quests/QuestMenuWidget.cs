/*
 * Shows the quests of one tab at a time, where each tab stands for one rewards pass. The chosen
 * tab is kept in an atom that starts from the widget's InitialTab and is set by the three Open
 * methods. BuildContent reads it, turns it into a pass key through PassOf and builds the content
 * for that pass. HasNews goes through the same mapping, so marks and content agree on which pass
 * belongs to a tab.
 */
using Engine.Ecs;
using Engine.Reactive;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.Quests;
using Game.Domain.RewardsPasses;
using Game.Domain.Tutorials;
using Game.ECS.Events;
using Game.UI.Views.Quests;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.UI.Widgets.Quests;

/// <summary>The quests of today, of the week, or those that come once.</summary>
public sealed class QuestMenuWidget : StatefulWidget
{
    public QuestMenuTab InitialTab { get; init; }

    public Action? OnClose { get; init; }
}

sealed class QuestMenuState : ViewState<QuestMenuWidget>, IQuestMenuState, ICloseable
{
    const float FadeSeconds = 0.4f;

    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly QuestsGoalsModel quests;
    [Inject] readonly RewardsPassesModel passes;
    [Inject] readonly EventChannel<AlertNotificationEvent> toasts;

    readonly Atom<QuestMenuTab> currentTab = new(QuestMenuTab.Daily);

    public QuestMenuState() => ContentState = CreateChild(BuildContent);

    public override WidgetViewReference View => UiConstants.Views.Quests.QuestMenu;

    public QuestMenuTab CurrentTab => currentTab.Value;

    public IState ContentState { get; }

    public bool IsSpecialLocked => !tutorials.SpecialQuests.IsCompletedOrActive;

    /// <summary>
    /// True if the tab's pass has rewards to collect, or else if one of its quests can be finished.
    /// When the pass isn't found, the quests alone decide.
    /// </summary>
    public bool HasNews(QuestMenuTab tab)
    {
        var pass = PassOf(tab);
        return passes.TryGet(pass, out var model) && model.HasRewardsToCollect
            || quests.TryFind(quest => quest.Quest.PassKey == pass && quest.CanBeFinished, out _);
    }

    public void OpenDailyQuestsTab() => currentTab.Value = QuestMenuTab.Daily;

    public void OpenWeeklyQuestsTab() => currentTab.Value = QuestMenuTab.Weekly;

    /// <summary>
    /// As long as the tutorial of special quests is neither completed nor active, the current tab
    /// stays and a toast is sent for the next frame instead.
    /// </summary>
    public void OpenSpecialQuestsTab()
    {
        if (IsSpecialLocked)
            SendUnlockSpecialQuestsNotify();
        else
            currentTab.Value = QuestMenuTab.Special;
    }

    public void Close() => Widget.OnClose?.Invoke();

    protected override void InitState() => currentTab.Value = Widget.InitialTab;

    static string PassOf(QuestMenuTab tab) => tab switch
    {
        QuestMenuTab.Daily => CoreConstants.RewardsPass.DAILY_QUESTS_REWARDS,
        QuestMenuTab.Weekly => CoreConstants.RewardsPass.WEEKLY_QUESTS_REWARDS,
        _ => CoreConstants.RewardsPass.SPECIAL_QUESTS_REWARDS,
    };

    void SendUnlockSpecialQuestsNotify() =>
        toasts.NextFrame(new(AlertTypes.GENERIC, AlertTutorialUnlock(tutorials.SpecialQuests.Key), ReplaceCurrent: true));

    AnimatedSwitcher BuildContent()
    {
        // Reading CurrentTab here ties the content to the atom. The pass doubles as the key, which
        // tells the contents of two tabs apart although their widget type is the same.
        var pass = PassOf(CurrentTab);
        return new(new QuestMenuContentWidget(pass) { Key = Key.Of(pass) }) { Seconds = FadeSeconds, ReverseSeconds = FadeSeconds };
    }
}
