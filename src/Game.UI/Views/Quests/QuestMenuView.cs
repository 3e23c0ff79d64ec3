/*
 * Hosts the quest tabs in one nested panel. The tab events only ask the state to open a tab; its
 * CurrentTab and ContentState then decide what is shown. The view keeps no tab of its own.
 */
using Game.UI.Widgets.Quests;

namespace Game.UI.Views.Quests;

public interface IQuestMenuState
{
    QuestMenuTab CurrentTab { get; }

    IState ContentState { get; }

    bool IsSpecialLocked { get; }

    bool HasNews(QuestMenuTab tab);

    void OpenDailyQuestsTab();

    void OpenWeeklyQuestsTab();

    void OpenSpecialQuestsTab();

    void Close();
}

public sealed class QuestMenuView : AutoView<IQuestMenuState>
{
    [ViewPart] readonly ViewPanel contentPanel;

    /// <summary>
    /// A tab can be opened while it is not the current one: with Weekly current, daily and special
    /// are true and weekly is false. The lock does not enter can_open_special. It does hold back
    /// the special tab's news, and HasNews is not even asked then, because the &amp;&amp; stops
    /// first.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("can_open_daily", () => State.CurrentTab != QuestMenuTab.Daily),
        this.Variable("can_open_weekly", () => State.CurrentTab != QuestMenuTab.Weekly, true),
        this.Variable("can_open_special", () => State.CurrentTab != QuestMenuTab.Special, true),
        this.Variable("special_locked", () => State.IsSpecialLocked),
        this.Variable("daily_news", () => State.HasNews(QuestMenuTab.Daily)),
        this.Variable("weekly_news", () => State.HasNews(QuestMenuTab.Weekly)),
        this.Variable("special_news", () => !State.IsSpecialLocked && State.HasNews(QuestMenuTab.Special)),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("open_daily_quests_tab", () => State.OpenDailyQuestsTab()),
        this.Event("open_weekly_quests_tab", () => State.OpenWeeklyQuestsTab()),
        this.Event("open_special_quests_tab", () => State.OpenSpecialQuestsTab()),
        this.Event("close", () => State.Close()),
    ];

    protected override void Render()
    {
        base.Render();
        contentPanel.Render(State.ContentState);
    }
}
