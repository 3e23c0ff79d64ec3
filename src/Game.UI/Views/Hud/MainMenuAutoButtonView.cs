/*
 * Connects the auto button to its state: three flags go out to the layout and the toggle event
 * comes back. Toggle changes nothing in the view; a new value shows through the Enabled getter.
 */
namespace Game.UI.Views.Hud;

public interface IMainMenuAutoButtonState
{
    bool Enabled { get; }

    bool Visible { get; }

    bool IsJustUnlocked { get; }

    void Toggle();
}

public sealed class MainMenuAutoButtonView : AutoView<IMainMenuAutoButtonState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("enabled", () => State.Enabled),
        this.Variable("visible", () => State.Visible, true),
        this.Variable("is_just_unlocked", () => State.IsJustUnlocked),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("toggle", () => State.Toggle())];
}
