/*
 * Sends the analytics event of a reached milestone and remembers that it was sent. An unknown key
 * or a milestone already traced ends the handler quietly, while one whose condition does not hold
 * is logged as an error. Completion is checked first, so even a traced milestone is logged if its
 * condition no longer holds.
 */
using Engine.Hosting;
using Velmora.Analytics;
using Velmora.LevelProgression;

namespace Game.Domain.ProgressTracks;

/// <summary>Reports a milestone that the player has reached.</summary>
public readonly record struct TrackProgressCommand(string Key) : ICommand;

sealed class TrackProgressCommandHandler(ProgressTracksModel tracks, IAnalytics analytics) : ICommandHandler<TrackProgressCommand>
{
    public void Execute(CommandContext context, TrackProgressCommand command)
    {
        if (!tracks.TryGet(command.Key, out var track))
            return;
        if (!track.IsCompleted)
        {
            Log.Error($"{track.Key} progress is not completed");
            return;
        }
        if (track.IsTraced)
            return;
        // Set before sending, so a Send that throws does not lead to a second report.
        track.Data.IsTraced.Value = true;
        var args = new AnalyticsArgCollection();
        if (!string.IsNullOrEmpty(track.Def.parameterName))
            args.Add(track.Def.parameterName, null);
        analytics.Send(new LevelProgressionEvent(track.Def.eventName, track.Def.adapters, args));
    }
}
