/*
 * Works out each actor's step of speed from its acceleration, the gap to the desired speed and a
 * multiplier, which Recover leads back to 1 over time.
 */
using Game.ECS.Components.Movement;

namespace Game.ECS.Systems.Movement;

/// <summary>Eases every actor's speed towards the desired one, the faster the more is missing.</summary>
public sealed class AccelerationSystem : SystemBase
{
    const float Recovery = 4;

    [Inject] readonly ComponentStore<SpeedComponent> speeds;
    [Inject] readonly ComponentStore<DesiredSpeedComponent> desiredSpeeds;
    [Inject] readonly ComponentStore<AccelerationComponent> accelerations;
    [Inject] readonly ComponentStore<AccelerationMultComponent> multipliers;

    Filter actors;

    public override void OnAwake() => actors = World.Filter.With<DesiredSpeedComponent>().With<AccelerationComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var actor in actors)
        {
            ref var speed = ref speeds.Add(actor).value;
            var desired = desiredSpeeds.Get(actor).value;
            // Is 1 with no gap and nearly 3 from a standstill: for a desired speed of 2 it is 4 /
            // 2.01 + 1 = 2.99. The 0.01 prevents a division by zero when the desired speed is 0.
            var urge = 2 * MathF.Abs(desired - speed) / (desired + 0.01f) + 1;
            var step = Recover(actor, deltaTime) * accelerations.Get(actor).value * urge * deltaTime;
            speed = Math.Clamp(speed + Math.Clamp(desired - speed, -step, step), -desired, desired);
        }
    }

    float Recover(Entity actor, float deltaTime)
    {
        if (!multipliers.Has(actor))
            return 1;
        ref var stored = ref multipliers.Get(actor).value;
        // Copied to a local, because the component may be removed below and its reference must not
        // be read after that.
        var multiplier = stored = float.Lerp(stored, 1, Smoothing.ShareAtRate(Recovery, deltaTime));
        if (MathF.Abs(1 - multiplier) < 1e-3f)
            multipliers.Remove(actor);
        return multiplier;
    }
}
