/*
 * Updates the player's stored statistics on each install: Install resolves the repository, the
 * user data and the clock, then CountStart changes the values inside one transaction scope.
 */
using Velmora.Install;
using Velmora.Numerics;

namespace Velmora.UserStats;

/// <summary>Counts this start of the game.</summary>
public sealed class UserStatsModule(string gameVersion) : IScriptableModule
{
    /// <inheritdoc/>
    public string Name => "UserStats";

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public async Task Install(Resolver resolver)
    {
        var stats = await resolver.Get<UdUserStatsRepo>();
        var userData = await resolver.Get<IUserDataService>();
        var now = (await resolver.Get<ITimeService>()).Now;
        // Everything awaited is resolved before the scope opens, so it spans only synchronous
        // writes.
        using (userData.Root.BeginTransactionScope("UserStatsModule.Install"))
            CountStart(stats, now);
    }

    void CountStart(UdUserStatsRepo stats, GameTime now)
    {
        stats.SessionsCount.Value += 1;
        if (string.IsNullOrEmpty(stats.InstallGameVersion.Value))
            stats.InstallGameVersion.Value = gameVersion;
        // Dates are compared, not elapsed hours: starts at 23:50 and 00:10 count as two days,
        // while a second start on the same date adds none.
        if (stats.LastPlayedDaysCountUpdateDate.Value.Date < now.Date)
        {
            stats.PlayedDaysCount.Value += 1;
            stats.LastPlayedDaysCountUpdateDate.Value = now;
        }
        // Whoever has not played a second yet has not really begun.
        if (stats.PlaytimeSeconds.Value < 1 || stats.FirstOpenTime.Value == default)
            stats.FirstOpenTime.Value = now;
    }
}
