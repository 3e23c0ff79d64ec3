/*
 * Shows an alert from its state. Title and message keys, the closeable flag and five arguments go
 * out as variables, and the close event calls Close on the state. The buttons are a nested state,
 * which Render passes to their own panel after the base rendering.
 */
namespace Game.UI.Views.Alerts;

public interface IAlertDialogState
{
    string TitleLocalizationKey { get; }

    string MessageLocalizationKey { get; }

    bool Closeable { get; }

    IState Buttons { get; }

    /// <summary>
    /// Indexes start at 0 while the variable names start at 1, so arg1 asks for index 0 and arg5
    /// for index 4. The five are bound whatever the message needs, so an index without an argument
    /// has to be answered too.
    /// </summary>
    string GetArgument(int index);

    void Close();
}

public sealed class AlertDialogView : AutoView<IAlertDialogState>
{
    [ViewPart] readonly ViewPanel buttonsPanels;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("title_localization_key", () => State.TitleLocalizationKey, "ALERT_TITLE_QUIT_GAME"),
        this.Variable("message_localization_key", () => State.MessageLocalizationKey, "ALERT_MESSAGE_QUIT_GAME"),
        this.Variable("closeable", () => State.Closeable),
        this.Variable("arg1", () => State.GetArgument(0), "ARG1"),
        this.Variable("arg2", () => State.GetArgument(1), "ARG2"),
        this.Variable("arg3", () => State.GetArgument(2), "ARG3"),
        this.Variable("arg4", () => State.GetArgument(3), "ARG4"),
        this.Variable("arg5", () => State.GetArgument(4), "ARG5"),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];

    protected override void Render()
    {
        base.Render();
        buttonsPanels.Render(State.Buttons);
    }
}
