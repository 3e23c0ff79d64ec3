/*
 * Connects the aim button to its state: visibility, activity and the pointer are separate flags
 * read from it, and the activate event goes to Activate, which has to update IsActive itself.
 */
namespace Game.UI.Views.Hud;

public interface IMainMenuToggleAimButtonState
{
    bool IsVisible { get; }

    bool IsActive { get; }

    bool ShowPointer { get; }

    void Activate();
}

public sealed class MainMenuToggleAimButtonView : AutoView<IMainMenuToggleAimButtonState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("is_visible", () => State.IsVisible, true),
        this.Variable("is_active", () => State.IsActive),
        this.Variable("show_pointer", () => State.ShowPointer),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("activate", () => State.Activate())];
}
