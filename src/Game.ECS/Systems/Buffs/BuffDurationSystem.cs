/*
 * Counts down the durations of timed buffs, gives up one stack for each that runs out, and
 * publishes a cancel request once the model counts as expired.
 */
using Game.Domain.Buffs;
using Game.ECS.Components.Buffs;
using Game.ECS.Requests.Buffs;

namespace Game.ECS.Systems.Buffs;

/// <summary>Each stack of a buff has a time of its own. The buff ends with the last of them.</summary>
public sealed class BuffDurationSystem : SystemBase
{
    [Inject] readonly RequestChannel<CancelBuffRequest> cancelRequests;
    [Inject] readonly ComponentStore<BuffComponent> buffs;

    Filter live;

    public override void OnAwake() => live = World.Filter.With<BuffComponent>().Without<BuffCanceledMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in live)
            if (buffs.Get(entity) is { model: { IsTimed: true } model, durations: var durations })
                Age(model, durations, deltaTime);
    }

    void Age(AliveBuffModel model, List<float> durations, float deltaTime)
    {
        var longest = 0f;
        // Goes backwards, because RemoveAt moves the later entries down by one.
        for (var i = durations.Count - 1; i >= 0; i--)
        {
            // Takes the time off in place and compares what is left: 0.5 and 2 with a frame of 0.1
            // make longest 1.9.
            longest = Math.Max(longest, durations[i] -= deltaTime);
            if (durations[i] > 0)
                continue;
            durations.RemoveAt(i);
            World.Execute(new UnstackBuffCommand(model.Guid));
        }
        // Is 0 and not below when no stack is left, since longest starts there.
        model.FirstDuration = longest;
        if (model.IsExpired)
            cancelRequests.Publish(new CancelBuffRequest(model.Guid));
    }
}
