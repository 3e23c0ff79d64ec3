/*
 * Carries a tutorial's message key and transition flag to the popup's view and reports back when
 * it closes. The state keeps nothing of its own: it reads the widget each time, and closing calls
 * OnClose if one was given.
 */
using Engine.Widgets.Routes;
using Game.UI.Views.Tutorials;

namespace Game.UI.Widgets.Tutorials;

/// <summary>What a tutorial tells before it begins; the content of a popup.</summary>
public sealed class TutorialPopupWidget(string tutorialMessageKey) : StatefulWidget
{
    public string TutorialMessageKey => tutorialMessageKey;

    public bool WithTransition { get; init; }

    public Action? OnClose { get; init; }
}

sealed class TutorialPopupState : ViewState<TutorialPopupWidget>, ITutorialPopupState, ICloseable
{
    public override WidgetViewReference View => UiConstants.Views.Tutorials.TutorialPopup;

    public string TutorialMessageKey => Widget.TutorialMessageKey;

    public bool WithTransition => Widget.WithTransition;

    public void Close() => Widget.OnClose?.Invoke();
}
