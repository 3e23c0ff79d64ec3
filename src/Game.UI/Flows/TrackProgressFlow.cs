using Game.Domain.ProgressTracks;
using Velmora;

namespace Game.UI.Flows;

/// Reports each milestone once, as soon as the player has reached it.
public readonly record struct TrackProgressFlow : IFlow;

sealed class TrackProgressFlowRunner(ProgressTracksModel tracks) : IFlowRunner<TrackProgressFlow>
{
    public Task Execute(FlowContext context, TrackProgressFlow flow)
    {
        for (var i = 0; i < tracks.Values.Count; i++)
            if (tracks.Values[i] is { IsTraced: false, IsCompleted: true } track)
                context.Execute(new TrackProgressCommand(track.Key));
        return Task.CompletedTask;
    }
}
