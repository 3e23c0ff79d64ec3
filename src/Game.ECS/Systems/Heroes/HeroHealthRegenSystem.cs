/*
 * Gathers frame time until a second is full, then raises the health of the living directly in
 * their models, never above MaxHealth.
 */
using Game.ECS.Components.Heroes;
using Velmora.Numerics;

namespace Game.ECS.Systems.Heroes;

/// <summary>Once a second, living heroes get back what their boosts promise.</summary>
public sealed class HeroHealthRegenSystem : SystemBase
{
    const float Interval = 1;

    [Inject] readonly ComponentStore<HeroComponent> heroes;

    Filter living;
    float elapsedTime;

    public override void OnAwake()
    {
        living = World.Filter.With<HeroComponent>().Without<HeroDeadMarker>().Build();
        elapsedTime = 0;
    }

    public override void OnUpdate(float deltaTime)
    {
        elapsedTime += deltaTime;
        if (elapsedTime < Interval)
            return;

        foreach (var hero in living)
        {
            var model = heroes.Get(hero).model;
            // Each boost is clamped by itself, so a negative one can't eat up the other: -0.1 and
            // 0.05 give 0.05.
            var share = BigDouble.Max(model.CoverRegenPercent, 0) + BigDouble.Max(model.HealthRegenPercent, 0);
            // Scaled by the time really passed, so resetting to zero below loses nothing: 0.05 of
            // 200 over 1.1 seconds is 11.
            model.CurrentHealth = BigDouble.Min(model.CurrentHealth + share * model.MaxHealth * elapsedTime, model.MaxHealth);
        }
        elapsedTime = 0;
    }
}
