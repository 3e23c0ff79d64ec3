/*
 * Shows the introduction to summons. The state passes Close on to the widget's OnClose and does
 * nothing when none was given.
 */
using Engine.Widgets.Routes;
using Game.UI.Views.Summons;

namespace Game.UI.Widgets.Summons;

/// <summary>Tells the player what summons are.</summary>
public sealed class SummonIntroWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}

sealed class SummonIntroState : ViewState<SummonIntroWidget>, ISummonIntroState, ICloseable
{
    public override WidgetViewReference View => UiConstants.Views.Summons.SummonIntro;

    public void Close() => Widget.OnClose?.Invoke();
}
