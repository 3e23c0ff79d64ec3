using Game.Domain.ProgressTracks;

namespace Game.UI.Flows;

/// <summary>Reports each milestone once, as soon as the player has reached it.</summary>
public readonly record struct TrackProgressFlow : IFlow;

sealed class TrackProgressFlowRunner(ProgressTracksModel tracks) : IFlowRunner<TrackProgressFlow>
{
    public Task Execute(FlowContext context, TrackProgressFlow flow)
    {
        foreach (var track in tracks.Values)
            if (track is { IsTraced: false, IsCompleted: true })
                context.Execute(new TrackProgressCommand(track.Key));
        return Task.CompletedTask;
    }
}
