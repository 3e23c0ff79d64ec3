/*
 * Copies the presence of the near marker onto the visual's Active flag in every update, so the
 * visual goes off again by itself once the marker is gone.
 */
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

/// <summary>Shows that a follower has reached its ally.</summary>
public sealed class UnitFollowTargetVisualSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitFollowTargetVisualComponent> visuals;
    [Inject] readonly ComponentStore<UnitFollowTargetNearMarker> near;

    Filter followers;

    public override void OnAwake() => followers = World.Filter.With<UnitComponent>().With<UnitFollowTargetVisualComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var follower in followers)
            visuals.Get(follower).visual.Active = near.Has(follower);
    }
}
