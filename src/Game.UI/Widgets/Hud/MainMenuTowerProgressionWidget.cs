/*
 * Hands the floor's number, its time counter and limit, and the seconds left from the current
 * location to the view.
 */
using Game.Domain.Locations;
using Game.UI.Views.Hud;

namespace Game.UI.Widgets.Hud;

/// <summary>How long the floor of a tower still has to be held.</summary>
public sealed class MainMenuTowerProgressionWidget : StatefulWidget;

sealed class MainMenuTowerProgressionState : ViewState<MainMenuTowerProgressionWidget>, IMainMenuTowerProgressionState
{
    [Inject] readonly LocationsModel locations;

    public override WidgetViewReference View => UiConstants.Views.MainMenu.TowerProgression;

    public int LevelNumber => Location.ReachedLevelNumber;

    public float CurrentValue => Location.LevelTimeCounter;

    public float MaxValue => Location.LevelTimer;

    public int Timer => Location.SecondsLeft;

    /// <summary>
    /// A missing location gives false here, while the other values can't be read without one.
    /// </summary>
    public bool ShowState => Location is { IsTower: true, ShowTimer: true };

    LocationModel Location => locations.Current!;
}
