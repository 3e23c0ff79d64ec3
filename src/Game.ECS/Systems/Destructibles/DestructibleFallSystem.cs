using Game.ECS.Components.Destructibles;
using Game.ECS.Events.Destructibles;

namespace Game.ECS.Systems.Destructibles;

/// <summary>A load that was shot off its rope comes down on whoever stands below.</summary>
public sealed class DestructibleFallSystem : SystemBase
{
    // More than on earth, or people would stroll out from under it.
    const float Gravity = 22;

    [Inject] readonly EventChannel<DestructibleDestroyedEvent> destructions;
    [Inject] readonly ComponentStore<HangingLoadComponent> loads;

    Filter falling;

    public override void OnAwake() => falling = World.Filter.With<HangingLoadComponent>().With<DestructibleDestroyedMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in falling)
        {
            ref var hanging = ref loads.Get(entity);
            hanging.speed += Gravity * deltaTime;
            var place = hanging.load.LocalPosition;
            hanging.load.LocalPosition = place with { Y = MathF.Max(0, place.Y - hanging.speed * deltaTime) };
            if (hanging.load.LocalPosition.Y > 0)
                continue;
            loads.Remove(entity);
            destructions.NextFrame(new DestructibleDestroyedEvent(entity));
        }
    }
}
