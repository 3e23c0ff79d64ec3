using Engine.Effects;
using Game.Domain;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Velmora.Pools;

namespace Game.ECS.Systems.Aiming;

/// <summary>Draws a line from the muzzle while a hero aims an ability at a target.</summary>
public sealed class HeroAbilityOnTargetAimLineSystem : SystemBase
{
    const float LengthWhileRising = 10;

    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<AimTargetComponent> targets;
    [Inject] readonly ComponentStore<AimingMarker> aiming;
    [Inject] readonly ComponentStore<AimLine> aimLines;

    StateProcessor<AimLine> casting;

    public override void OnAwake()
    {
        var prefab = prefabs.Get(CoreConstants.Prefabs.AIM_LINE);
        casting = new StateProcessor<AimLine>(
            World.Filter.With<HeroStates.Ability.OnTarget>().With<WeaponComponent>().Without<HeroDeadMarker>().Build(),
            _ => new AimLine(GameObjectPool.Instantiate(prefab, Vector3.Zero, Quaternion.Identity).Get<LineStroke>()!),
            static line => GameObjectPool.Destroy(line.Stroke.Object));
    }

    public override void OnUpdate(float deltaTime)
    {
        casting.Process();
        foreach (var hero in casting.Entities)
        {
            var (muzzle, points) = (weapons.Get(hero).projectileSpawnPoint, aimLines.Get(hero).Stroke.Points);
            points[0] = muzzle.Position;
            points[1] = aiming.Has(hero) ? targets.Get(hero).targetPosition : muzzle.Position + muzzle.Forward * LengthWhileRising;
        }
    }

    public override void Dispose() => casting.Dispose();

    readonly record struct AimLine(LineStroke Stroke);
}
