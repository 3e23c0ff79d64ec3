/*
 * Passes the puzzle's countdown, stage, mission and alarm from the current location to the view; a
 * location must be set while it is read.
 */
using Game.Domain.Locations;
using Game.UI.Views.Hud;

namespace Game.UI.Widgets.Hud;

/// <summary>How long the targets of a puzzle need to get away, once they have noticed the sniper.</summary>
public sealed class MainMenuStealthPuzzleProgressionWidget : StatefulWidget;

sealed class MainMenuStealthPuzzleProgressionState : ViewState<MainMenuStealthPuzzleProgressionWidget>, IMainMenuStealthPuzzleProgressionState
{
    [Inject] readonly LocationsModel locations;

    public override WidgetViewReference View => UiConstants.Views.MainMenu.StealthPuzzleProgression;

    public int Stage => Location.Stage;

    public int Mission => Location.Mission;

    public float RemainingTime => Location.StealthPuzzleTimer;

    public float InitialTime => Location.StealthPuzzleInitialTime;

    /// <summary>
    /// Worked out from the two times, without a flag: if the time was 10 at first, 10 left means
    /// not started, and 9.9 means running.
    /// </summary>
    public bool TimerStarted => RemainingTime < InitialTime;

    public bool AlarmRaised => Location.AlarmRaised;

    LocationModel Location => locations.Current!;
}
