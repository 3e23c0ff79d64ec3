using Engine.Canvas;
using Engine.Widgets.Layout;
using Game.Domain.Quests;
using Game.Domain.RewardsPasses;
using Game.UI.Views.Quests;
using Game.UI.Widgets.RewardsPass;

namespace Game.UI.Widgets.Quests;

/// <summary>A row of rewards and the quests that fill it.</summary>
public sealed class QuestMenuContentWidget(string rewardsPass) : StatefulWidget
{
    public string RewardsPass => rewardsPass;
}

sealed class QuestMenuContentState : ViewState<QuestMenuContentWidget>, IQuestMenuContentState
{
    const float Gap = 12;

    // The last quest can be scrolled out from under the button that lies over the list.
    const float BottomWidth = 700;
    const float BottomHeight = 350;

    [Inject] readonly QuestsModel quests;
    [Inject] readonly RewardsPassesModel passes;

    public QuestMenuContentState()
    {
        TimerState = CreateChild(() => HasPass ? new RestartRewardPassTimerWidget(Widget.RewardsPass) : null);
        ProgressionState = CreateChild(() => HasPass ? new RewardsPassProgressWidget(Widget.RewardsPass) : null);
        ContentState = CreateChild(BuildContent);
    }

    public override WidgetViewReference View => UiConstants.Views.Quests.QuestMenuContent;

    public IState TimerState { get; }

    public IState ProgressionState { get; }

    public IState ContentState { get; }

    // A faulty row of the table is left out.
    bool HasPass => passes.TryGet(Widget.RewardsPass, out _);

    ScrollGridFlow BuildContent()
    {
        var rows = quests.Values.Where(quest => quest.PassKey == Widget.RewardsPass).Select(static quest => new QuestItemWidget(quest.Key) { Key = Key.Of(quest.Key) });
        return new([.. rows, new Spacer(BottomWidth, BottomHeight)])
        {
            Align = Alignment.Centre,
            LineGap = Gap,
            Padding = new Edges(Gap),
            ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarWhite,
        };
    }
}
