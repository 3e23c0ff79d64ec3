using Engine.Widgets.Routes;
using Game.UI.Views.Alerts;

namespace Game.UI.Widgets.Alerts;

/// <summary>Closes its dialog with an answer.</summary>
public sealed class AlertDialogButtonWidget(string text, bool positive) : StatefulWidget
{
    public string Text => text;

    public bool Positive => positive;
}

sealed class AlertDialogButtonState : ViewState<AlertDialogButtonWidget>, IAlertDialogButtonState
{
    public override WidgetViewReference View => Widget.Positive ? UiConstants.Views.Alert.ButtonPositive : UiConstants.Views.Alert.ButtonNegative;

    public string ButtonKey => Widget.Text;

    public bool IsInteractable => true;

    public void Click() => Route.Of(Context).Pop(Widget.Positive);
}
