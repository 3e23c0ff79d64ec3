/*
 * Eases the local rotation of each mount towards a wanted one, which is the rest pose when there
 * is no target. GetTargetPosition chooses the point, and Swivel turns it into angles within the
 * limits of the mount.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

/// <summary>Turns a mounted weapon to its unit's target, as far as the mount lets it, and back when there is none.</summary>
public sealed class UnitWeaponVisualRootSystem : SystemBase
{
    const float SwivelRate = 5;

    [Inject] readonly ComponentStore<UnitWeaponVisualRootComponent> mounts;
    [Inject] readonly ComponentStore<UnitHasTargetMarker> targets;
    [Inject] readonly ComponentStore<AbilityOwnerCastMarker> ownerCasts;
    [Inject] readonly ComponentStore<AbilityCastMarker> casts;
    [Inject] readonly ComponentStore<PositionComponent> positions;

    Filter armed;

    public override void OnAwake() => armed = World.Filter.With<UnitComponent>().With<UnitWeaponVisualRootComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in armed)
        {
            ref var mount = ref mounts.Get(entity);
            var wanted = GetTargetPosition(entity) is { } target ? Swivel(mount, target) : Quaternion.Identity;
            mount.root.LocalRotation = Quaternion.Slerp(mount.root.LocalRotation, wanted, Smoothing.ShareAtRate(SwivelRate, deltaTime));
        }
    }

    /// <summary>
    /// The unit's own target goes before that of the ability it casts.
    /// </summary>
    Vector3? GetTargetPosition(Entity entity) =>
        targets.TryGet(entity, out var target) ? target.targetPoint
        : positions.TryGet(casts.Get(ownerCasts.Get(entity).ownerCastAbility).targetEntity, out var castAt) ? castAt.position
        : null;

    static Quaternion Swivel(in UnitWeaponVisualRootComponent mount, Vector3 target)
    {
        // The mount's own turn cancels out, which leaves the way from the world into its parent's
        // space: a parent at 90 degrees and a mount at 30 give 30 - 120 = -90. So the limits count
        // from the rest pose, not from where the weapon points now.
        var toLocal = mount.root.LocalRotation * Quaternion.Inverse(mount.root.Rotation);
        var way = Vector3.Transform(target - mount.root.Position, toLocal);
        var most = Vector3.DegreesToRadians(mount.maxRotationAngles);
        // A positive pitch tips the weapon down, hence the minus: a target as high as it is far
        // gives -45 degrees, and a limit of 30 makes that -30.
        var pitch = -MathF.Atan2(way.Y, way.Flat().Length());
        return Quaternion.CreateFromYawPitchRoll(Math.Clamp(MathF.Atan2(way.X, way.Z), -most.Y, most.Y), Math.Clamp(pitch, -most.X, most.X), 0);
    }
}
