using Velmora.GameProperties;

namespace Velmora.Modules.Time;

/// <summary>What testers can set to see tomorrow's game today.</summary>
public static class TimeGameProperties
{
    /// <summary>Hours by which the calendar is ahead.</summary>
    public static readonly FloatGamePropertyName HoursOffset = "time_hours_offset";

    /// <summary>Days by which the calendar is ahead.</summary>
    public static readonly FloatGamePropertyName DaysOffset = "time_days_offset";
}
