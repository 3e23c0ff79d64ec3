/*
 * Holds the saved progress of one location: flags, counters and three segment indexes, each bound
 * in the constructor to its own child. The children are independent, so nothing here keeps
 * Completed and IsVictoryShown, for example, in step; that is up to the code that writes them.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class LocationData : UdObject
{
    public LocationData(UdArgs args) : base(args)
    {
        FinishCheckRequested = Child("finish_check_requested");
        Generated = Child("generated");
        GlobalKillCount = Child("global_kill_count");
        Completed = Child("completed");
        Defeats = Child("defeats");
        Level = Child("level");
        NearSegmentIndex = Child("near_segment");
        MidSegmentIndex = Child("mid_segment");
        FarSegmentIndex = Child("far_segment");
        IsEncountered = Child("is_encountered");
        IsVictoryShown = Child("is_victory_shown");
    }

    public UdValue<bool> FinishCheckRequested { get; }
    public UdValue<bool> Generated { get; }
    public UdValue<int> GlobalKillCount { get; }
    /// <summary>
    /// A number, not a flag like Generated above.
    /// </summary>
    public UdValue<int> Completed { get; }
    public UdValue<int> Defeats { get; }
    public UdValue<int> Level { get; }
    public UdValue<int> NearSegmentIndex { get; }
    public UdValue<int> MidSegmentIndex { get; }
    public UdValue<int> FarSegmentIndex { get; }
    public UdValue<bool> IsEncountered { get; }
    public UdValue<bool> IsVictoryShown { get; }
}
