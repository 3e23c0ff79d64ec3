/*
 * Keeps in an atom whether the aim is on, and hands each change to the aim toggle system.
 */
using Engine.Reactive;
using Game.Domain.Locations;
using Game.Domain.Tutorials;
using Game.ECS.Systems.Aiming;
using Game.UI.Views.Hud;

namespace Game.UI.Widgets.Hud;

/// <summary>Puts the sniper's eye to the scope and takes it away, in puzzles only.</summary>
public sealed class MainMenuToggleAimButtonWidget : StatefulWidget;

sealed class MainMenuToggleAimButtonState : ViewState<MainMenuToggleAimButtonWidget>, IMainMenuToggleAimButtonState
{
    [Inject] readonly LocationsModel locations;
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly HeroAimToggleSystem aimToggle;

    public override WidgetViewReference View => UiConstants.Views.MainMenu.MainMenuActivateAimButton;

    public Atom<bool> Toggle { get; } = new(false);

    public bool IsVisible => locations.Current is { IsStealthPuzzle: true };

    public bool IsActive => Toggle.Value;

    /// <summary>
    /// Goes away once the aim is on, and comes back if it is switched off while the tip is still
    /// being told.
    /// </summary>
    public bool ShowPointer => IsVisible && !IsActive && tutorials.PuzzleTip.IsToldInGameplay;

    public void Activate()
    {
        // Flipped first, so that the system gets the new value: from false, the call is
        // ToggleAim(true).
        Toggle.Value = !Toggle.Value;
        aimToggle.ToggleAim(Toggle.Value);
    }
}
