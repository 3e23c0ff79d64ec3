/*
 * Adds played minutes to the saved total, reports the new total to analytics, then has the game
 * properties synced. PlayTimeSystem issues the command with 1 at each sixtieth counted second.
 */
using Velmora.Analytics;
using Velmora.GameProperties;

namespace Velmora.UserStats;

/// <summary>Counts minutes that were played.</summary>
public readonly record struct AddPlayTimeMinutesCommand(int PlayTime) : ICommand;

/// <summary>Another minute was played.</summary>
public sealed record PlayTimeAnalyticsEvent(int PlayTimeMinutes) : IAnalyticsEvent
{
    /// <inheritdoc/>
    public string Name => "playTime";

    /// <inheritdoc/>
    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("playTime", PlayTimeMinutes);
}

sealed class AddPlayTimeMinutesCommandHandler(UdUserStatsRepo stats, IAnalytics analytics)
    : ICommandHandler<AddPlayTimeMinutesCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, AddPlayTimeMinutesCommand command)
    {
        stats.PlaytimeMinutes.Value += command.PlayTime;
        // Sends the total after the addition, not the minutes added: 59 saved plus 1 sends 60.
        analytics.Send(new PlayTimeAnalyticsEvent(stats.PlaytimeMinutes.Value));
        context.Execute(new SyncGamePropertiesCommand());
    }
}
