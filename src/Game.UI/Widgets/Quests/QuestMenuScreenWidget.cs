/*
 * Puts the quest menu into a full-screen frame. The starting tab and the close callback go to the
 * menu inside, while the frame gets no callback and hides its own close button.
 */
using Game.UI.Widgets.Screens;

namespace Game.UI.Widgets.Quests;

/// <summary>The screen of quests, with a tab for each row of rewards.</summary>
public sealed class QuestMenuScreenWidget : StatefulWidget
{
    public QuestMenuTab InitialTab { get; init; }

    public Action? OnClose { get; init; }
}

public enum QuestMenuTab
{
    Daily,
    Weekly,
    Special,
}

sealed class QuestMenuScreenState : HigherOrderState<QuestMenuScreenWidget>
{
    protected override Widget Build(BuildContext context) => new ScreenWidget
    {
        Content = new QuestMenuWidget { InitialTab = Widget.InitialTab, OnClose = Widget.OnClose },
        CloseBtnVisible = false,
    };
}
