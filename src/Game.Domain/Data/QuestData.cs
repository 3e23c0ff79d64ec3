/*
 * Saves how far one quest has come: the goals achieved, initial values for goals, and its state.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class QuestData : UdObject
{
    public QuestData(UdArgs args) : base(args)
    {
        AchievedGoals = Child("achieved_goals");
        GoalInitialValues = Child("goal_initial_values");
        IsFinished = Child("is_finished");
        IsStarted = Child("is_started");
        LastRestartTime = Child("last_restart_time");
        IsFinishedOnce = Child("is_finished_once");
    }

    public UdListValue<string> AchievedGoals { get; }
    public UdDictValue<BigDouble> GoalInitialValues { get; }
    public UdValue<bool> IsFinished { get; }
    public UdValue<bool> IsStarted { get; }
    public UdValue<GameTime> LastRestartTime { get; }
    /// <summary>
    /// A child separate from is_finished, so clearing that one leaves this one as it was.
    /// </summary>
    public UdValue<bool> IsFinishedOnce { get; }
}
