using Engine.Widgets.Routes;
using Game.UI.Views.Tutorials;

namespace Game.UI.Widgets.Tutorials;

/// <summary>Lies over everything and points at the sign that a tutorial has put up, until the player taps.</summary>
public sealed class TutorialWidget(string tutorialKey) : StatefulWidget
{
    public string TutorialKey => tutorialKey;

    public Action? OnTap { get; init; }

    /// <summary>What a press on the marked place does at once. Without it, that place is tapped like all others.</summary>
    public Action? OnPressMarked { get; init; }

    public bool ShowMessageAtHeader { get; init; }

    public bool ShowMessageAtFooter { get; init; }
}

sealed class TutorialState : ViewState<TutorialWidget>, ITutorialState, ICloseable
{
    public override WidgetViewReference View => UiConstants.Views.Tutorial;

    public string TutorialKey => Widget.TutorialKey;

    public bool ShowMessageAtHeader => Widget.ShowMessageAtHeader;

    public bool ShowMessageAtFooter => Widget.ShowMessageAtFooter;

    public bool TakesPress => Widget.OnPressMarked != null;

    public void Tap() => Widget.OnTap?.Invoke();

    public void PressMarked() => Widget.OnPressMarked?.Invoke();

    void ICloseable.Close() => Tap();
}
