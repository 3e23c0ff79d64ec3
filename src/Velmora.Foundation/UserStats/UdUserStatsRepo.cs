using Velmora.Numerics;
using Velmora.UserData;

namespace Velmora.UserStats;

/// <summary>What the saved game knows of its player: sessions, days and minutes played, and advertisements shown.</summary>
public sealed class UdUserStatsRepo : UdObject
{
    /// <summary>A player who has not played yet.</summary>
    public UdUserStatsRepo(UdArgs args) : base(args)
    {
        SessionsCount = Child("sessions_count");
        InstallGameVersion = Child("install_game_version");
        PlayedDaysCount = Child("days_count");
        LastPlayedDaysCountUpdateDate = Child("last_update");
        FirstOpenTime = Child("first_open_time");
        AdImpressionCount = Child("impression_count");
        AdRevenue = Child("revenue");
        PlaytimeMinutes = Child("pt_minutes");
        PlaytimeSeconds = Child("pt_seconds");
        PlaytimeElapsed = Child("pt_elapsed");
    }

    /// <summary>How often the game was started.</summary>
    public UdValue<ProtectedInt> SessionsCount { get; }

    /// <summary>The version that the player began with.</summary>
    public UdValue<string?> InstallGameVersion { get; }

    /// <summary>On how many days the game was started.</summary>
    public UdValue<ProtectedInt> PlayedDaysCount { get; }

    /// <summary>The last day that was counted.</summary>
    public UdValue<GameTime> LastPlayedDaysCountUpdateDate { get; }

    /// <summary>When the game was first opened.</summary>
    public UdValue<GameTime> FirstOpenTime { get; }

    /// <summary>How many advertisements were shown.</summary>
    public UdValue<int> AdImpressionCount { get; }

    /// <summary>What the advertisements earned, in US dollars.</summary>
    public UdValue<double> AdRevenue { get; }

    /// <summary>Whole minutes played.</summary>
    public UdValue<int> PlaytimeMinutes { get; }

    /// <summary>Whole seconds played.</summary>
    public UdLocalValue<int> PlaytimeSeconds { get; }

    /// <summary>The part of a second that is not counted yet.</summary>
    public UdLocalValue<float> PlaytimeElapsed { get; }

    /// <summary>Whether the game runs for the first time.</summary>
    public bool IsFirstSession() => SessionsCount.Value == 1;
}
