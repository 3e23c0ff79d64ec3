/*
 * Lets the recoil of each weapon die down and passes new shots on to the bodies of their shooters.
 * WeaponShotSystem sets recoil and recoilCooldown and sends the events that are read here.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Weapons;

namespace Game.ECS.Systems.Weapons;

/// <summary>Shots kick a hero's body, each weapon as hard as it shakes the view.</summary>
public sealed class WeaponRecoilSystem : SystemBase
{
    const float LeastKick = 0.4f;

    [Inject] readonly EventChannel<WeaponShotEvent> shots;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<SkinComponent<BodyKey>> bodies;
    [Inject] readonly ComponentStore<WeaponRecoilComponent> recoils;

    Filter armed;

    public override void OnAwake() => armed = World.Filter.With<WeaponComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in armed)
        {
            ref var weapon = ref weapons.Get(entity);
            // From 1 at a recovery speed of 4 it takes a quarter of a second to reach 0, where it
            // stops.
            weapon.recoil = MathF.Max(0, weapon.recoil - weapon.model.RecoilRecoverySpeed * deltaTime);
            weapon.recoilCooldown = MathF.Max(0, weapon.recoilCooldown - deltaTime);
        }

        // The body is an entity of its own, found through the shooter's skin. A weapon with no
        // shaking still kicks with LeastKick.
        foreach (ref readonly var shot in shots.Current)
            if (recoils.TryGet(bodies.Get(shot.WeaponEntityId).skinEntity, out var body) && weapons.TryGet(shot.WeaponEntityId, out var weapon))
                body.recoil.Recoil(LeastKick + weapon.model.ShakingAmplitude);
    }
}
