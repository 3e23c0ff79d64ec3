using Game.Domain.Definitions;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Aiming;

/// <summary>Gives a sniper's sight a longer lens: the picture closes in as the hero takes aim.</summary>
public sealed class AimTargetZoomSystem : SystemBase
{
    const float SniperZoom = 1.7f;

    // Through the longer lens only the hero's head would be left in the picture, so the camera steps back and looks down less.
    const float SniperStepBack = 1.45f;

    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;

    StateProcessor<UsualLens> armed;

    public override void OnAwake() => armed = new StateProcessor<UsualLens>(
        World.Filter.With<HeroCameraComponent>().With<WeaponComponent>().Build(), Zoom, Restore);

    public override void OnUpdate(float deltaTime) => armed.Process();

    public override void Dispose() => armed.Dispose();

    UsualLens Zoom(Entity hero)
    {
        var sight = cameras.Get(hero).autoAimCamera;
        var usual = new UsualLens(sight, sight.FieldOfView, sight.Transform.LocalPosition, sight.Transform.LocalRotation);
        if (weapons.Get(hero).model.WeaponType != WeaponType.SR)
            return usual;

        sight.FieldOfView /= SniperZoom;
        sight.Transform.LocalPosition = usual.Place with { Z = usual.Place.Z * SniperStepBack };
        sight.Transform.LocalRotation = Quaternion.Slerp(Quaternion.Identity, usual.Turn, 1 / SniperStepBack);
        return usual;
    }

    static void Restore(UsualLens lens) =>
        (lens.Sight.FieldOfView, lens.Sight.Transform.LocalPosition, lens.Sight.Transform.LocalRotation) = (lens.FieldOfView, lens.Place, lens.Turn);

    // The hero's object goes back to a pool, and the next one to use it may carry another weapon.
    readonly record struct UsualLens(Engine.Cameras.Camera Sight, float FieldOfView, Vector3 Place, Quaternion Turn);
}
