using Engine.Tasks;
using Velmora.Diagnostics;

namespace Velmora.Utilities;

/// <summary>What the game wants to know of the network.</summary>
public static class InternetUtils
{
    const double MostSeconds = 5;

    /// <summary>Whether the cloud can be reached. The answer comes within five seconds.</summary>
    public static async Task<bool> CheckForInternetConnectionAsync(ICloudSdk cloud)
    {
        using var timer = DebugTimer.Create("internet_utils", "check_for_internet");
        var ping = cloud.Ping();
        await Wait.Until(() => ping.IsCompleted, MostSeconds);
        return ping.IsCompleted && await ping;
    }
}
