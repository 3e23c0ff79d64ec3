/*
 * Feeds the view from the current location: the normalized kills against the normalized number of
 * spawns, with the stage, the mission, the boss and the alarm.
 */
using Game.Domain.Locations;
using Game.UI.Views.Hud;

namespace Game.UI.Widgets.Hud;

/// <summary>How many of the mission's enemies are beaten.</summary>
public sealed class MainMenuMissionProgressionWidget : StatefulWidget;

sealed class MainMenuMissionProgressionState : ViewState<MainMenuMissionProgressionWidget>, IMainMenuMissionProgressionState
{
    [Inject] readonly LocationsModel locations;

    public override WidgetViewReference View => UiConstants.Views.MainMenu.MissionProgression;

    public int Stage => Location.Stage;

    public int Mission => Location.Mission;

    public bool HasBoss => Location.HasBoss;

    public float CurrentKillCount => Location.CurrentNormalizedKillCount;

    public float MaxUnits => Location.GlobalNormalizedSpawnCount;

    /// <summary>
    /// A total of 1 or less shows no count; towers and special orders show none at any total.
    /// </summary>
    public bool ShowKillCount => MaxUnits > 1 && !Location.IsTower && !Location.IsSpecialOrder;

    public bool AlarmRaised => Location.AlarmRaised;

    /// <summary>
    /// A location must be set whenever these values are read.
    /// </summary>
    LocationModel Location => locations.Current!;
}
