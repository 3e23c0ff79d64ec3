/*
 * Publishes an alert button's key and interactable flag as variables and passes the click event
 * straight to Click on the state. IsInteractable is not checked on that path.
 */
namespace Game.UI.Views.Alerts;

public interface IAlertDialogButtonState
{
    string ButtonKey { get; }

    bool IsInteractable { get; }

    void Click();
}

public sealed class AlertDialogButtonView : AutoView<IAlertDialogButtonState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("button_key", () => State.ButtonKey),
        this.Variable("is_interactable", () => State.IsInteractable),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("click", () => State.Click())];
}
