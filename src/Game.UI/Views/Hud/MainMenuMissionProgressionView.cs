/*
 * Exposes the progress of a mission to the layout: its stage and number, the kill count against
 * the number of units, and the boss and alarm flags.
 */
namespace Game.UI.Views.Hud;

public interface IMainMenuMissionProgressionState
{
    int Stage { get; }

    int Mission { get; }

    bool HasBoss { get; }

    /// <summary>
    /// Count and maximum are bound as separate floats, as in 7 of 16, so any ratio has to be worked
    /// out by the consumer.
    /// </summary>
    float CurrentKillCount { get; }

    float MaxUnits { get; }

    bool ShowKillCount { get; }

    bool AlarmRaised { get; }
}

public sealed class MainMenuMissionProgressionView : AutoView<IMainMenuMissionProgressionState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("stage", () => State.Stage, 1),
        this.Variable("mission", () => State.Mission, 3),
        this.Variable("has_boss", () => State.HasBoss),
        this.Variable("current_kill_count", () => State.CurrentKillCount, 7),
        this.Variable("max_units", () => State.MaxUnits, 16),
        this.Variable("show_kill_count", () => State.ShowKillCount, true),
        this.Variable("alarm_raised", () => State.AlarmRaised),
    ];
}
