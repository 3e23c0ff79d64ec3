/*
 * Turns shots into noise on the shooter's aim camera. New shots raise the amplitude first, then
 * one pass over all shooters lowers it, so a shot is already eased a little in the update that
 * brings it.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Weapons;
using Game.ECS.Systems.Time;

namespace Game.ECS.Systems.Weapons;

/// <summary>Each shot rattles the aim camera, which then calms down. In slow motion it holds still.</summary>
public sealed class WeaponShakingSystem : SystemBase
{
    [Inject] readonly SlowMotionSystem slowMotion;
    [Inject] readonly EventChannel<WeaponShotEvent> shots;
    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<WeaponHasShakingMarker> shakings;

    Filter shooters;

    public override void OnAwake() => shooters = World.Filter.With<HeroCameraComponent>().With<WeaponHasShakingMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        // The larger amplitude wins instead of a sum, so rapid fire can't build up past the
        // weapon's own amplitude.
        foreach (ref readonly var shot in shots.Current)
            if (shooters.Contains(shot.WeaponEntityId) && cameras.Get(shot.WeaponEntityId).aimCamera.Noise is { } noise)
                noise.Amplitude = MathF.Max(noise.Amplitude, shakings.Get(shot.WeaponEntityId).amplitude);

        // A share of 0.25 leaves 1.5 of an amplitude of 2. Slow motion multiplies by 0, which also
        // wipes out shots added just above.
        foreach (var shooter in shooters)
            if (cameras.Get(shooter).aimCamera.Noise is { } noise)
                noise.Amplitude *= slowMotion.IsSlow ? 0 : 1 - Smoothing.Share(shakings.Get(shooter).easeSpeed, deltaTime);
    }
}
