/*
 * Shows a switch by its key and forwards the toggle event to the state.
 */
namespace Game.UI.Views.Popups;

public interface IPopupToggleState
{
    string ToggleKey { get; }

    bool Enabled { get; }

    void Toggle();
}

public sealed class PopupToggleView : AutoView<IPopupToggleState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("key", () => State.ToggleKey, "SOUND"),
        this.Variable("enabled", () => State.Enabled),
    ];

    /// <summary>
    /// The call carries no value, so the new setting has to come back from the state through
    /// Enabled.
    /// </summary>
    protected override AutoViewEventBinding[] Events => [this.Event("toggle", () => State.Toggle())];
}
