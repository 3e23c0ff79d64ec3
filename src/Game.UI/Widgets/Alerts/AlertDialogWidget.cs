using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.UI.Views.Alerts;

namespace Game.UI.Widgets.Alerts;

/// <summary>A question that waits for an answer. Each of its buttons gives one.</summary>
public sealed class AlertDialogWidget : StatefulWidget
{
    const float ButtonGap = 24;

    AlertDialogWidget(string suffix, params AlertDialogButtonWidget[] buttons)
    {
        Title = "ALERT_TITLE_" + suffix;
        Text = "ALERT_MESSAGE_" + suffix;
        Buttons = Row(buttons);
    }

    public static AlertDialogButtonWidget OkBtn => new("ALERT_BUTTON_OK", positive: true);

    public static AlertDialogButtonWidget ContinueBtn => new("ALERT_BUTTON_CONTINUE", positive: true);

    public static AlertDialogButtonWidget YesBtn => new("ALERT_BUTTON_YES", positive: true);

    public static AlertDialogButtonWidget CancelBtn => new("ALERT_BUTTON_CANCEL", positive: false);

    public static AlertDialogButtonWidget NoBtn => new("ALERT_BUTTON_NO", positive: false);

    public string Title { get; }

    public string Text { get; }

    /// <summary>Whether the player may leave without an answer, which counts as a no.</summary>
    public bool IsCloseable { get; private set; } = true;

    public Widget Buttons { get; private set; }

    /// <summary>What the message shows in place of its arguments.</summary>
    public string[] Arguments { get; private set; } = [];

    public static AlertDialogWidget Message(string suffix) => new(suffix);

    public static AlertDialogWidget Ok(string suffix) => new(suffix, OkBtn);

    public static AlertDialogWidget Continue(string suffix) => new(suffix, ContinueBtn);

    public static AlertDialogWidget OkCancel(string suffix) => new(suffix, OkBtn, CancelBtn);

    public static AlertDialogWidget YesNo(string suffix) => new(suffix, YesBtn, NoBtn);

    public static AlertDialogWidget YesCancel(string suffix) => new(suffix, YesBtn, CancelBtn);

    public AlertDialogWidget NonCloseable()
    {
        IsCloseable = false;
        return this;
    }

    public AlertDialogWidget WithButton(Widget buttons)
    {
        Buttons = buttons;
        return this;
    }

    public AlertDialogWidget WithTwoButtons(Widget buttonA, Widget buttonB) => WithButton(Row(buttonA, buttonB));

    public AlertDialogWidget WithArgs(params string[] args)
    {
        Arguments = args;
        return this;
    }

    static RowWidget Row(params Widget[] buttons) => new(buttons) { Gap = ButtonGap };
}

sealed class AlertDialogState : ViewState<AlertDialogWidget>, IAlertDialogState, ICloseable
{
    readonly ChildState buttons;

    public AlertDialogState() => buttons = CreateChild(() => Widget.Buttons);

    public override WidgetViewReference View => UiConstants.Views.Alert.Dialog;

    public string TitleLocalizationKey => Widget.Title;

    public string MessageLocalizationKey => Widget.Text;

    public bool Closeable => Widget.IsCloseable;

    bool ICloseable.CanClose => Closeable;

    public IState Buttons => buttons;

    public string GetArgument(int index) => Widget.Arguments.ElementAtOrDefault(index) ?? "";

    public void Close() => Route.Of(Context).Pop(false);
}
