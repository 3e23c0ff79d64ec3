using System.Net;
using System.Net.Sockets;
using Velmora.Diagnostics;

namespace Velmora.Utilities;

/// <summary>What the game wants to know of the network.</summary>
public static class InternetUtils
{
    const int MostMilliseconds = 5000;

    // One of the root name servers.
    static readonly IPEndPoint AlwaysThere = IPEndPoint.Parse("198.41.0.4:53");

    /// <summary>Whether the internet can be reached. Without a network the answer comes at once, otherwise within five seconds.</summary>
    public static async Task<bool> CheckForInternetConnectionAsync()
    {
        using var timer = DebugTimer.Create("internet_utils", "check_for_internet");
        using var connection = new TcpClient();
        using var timeout = new CancellationTokenSource(MostMilliseconds);
        try
        {
            await connection.ConnectAsync(AlwaysThere, timeout.Token);
            return true;
        }
        catch (Exception exception) when (exception is SocketException or OperationCanceledException)
        {
            return false;
        }
    }
}
