/*
 * Lays out a quest tab as three nested views for progression, timer and content, each filled from
 * its own state at every Render, and declares no variables or events of its own.
 */
namespace Game.UI.Views.Quests;

public interface IQuestMenuContentState
{
    IState TimerState { get; }

    IState ProgressionState { get; }

    IState ContentState { get; }
}

/// <summary>All three tabs look like the daily one.</summary>
public sealed class DailyQuestMenuContentView : AutoView<IQuestMenuContentState>
{
    [ViewPart] readonly ViewPanel progressionView;
    [ViewPart] readonly ViewPanel timerView;
    [ViewPart] readonly ViewPanel contentPanel;

    protected override void Render()
    {
        base.Render();
        progressionView.Render(State.ProgressionState);
        timerView.Render(State.TimerState);
        contentPanel.Render(State.ContentState);
    }
}
