using Game.Domain.Definitions;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Aiming;

/// Gives a sniper's sight a longer lens: the picture closes in as the hero takes aim.
public sealed class AimTargetZoomSystem : SystemBase
{
    const float SniperZoom = 1.7f;

    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;

    StateProcessor<UsualLens> armed;

    public override void OnAwake() => armed = new StateProcessor<UsualLens>(
        World.Filter.With<HeroCameraComponent>().With<WeaponComponent>().Build(), Zoom, static lens => lens.Sight.FieldOfView = lens.FieldOfView);

    public override void OnUpdate(float deltaTime) => armed.Process();

    public override void Dispose() => armed.Dispose();

    UsualLens Zoom(Entity hero)
    {
        var sight = cameras.Get(hero).autoAimCamera;
        var usual = new UsualLens(sight, sight.FieldOfView);
        if (weapons.Get(hero).model.WeaponType == WeaponType.SR)
            sight.FieldOfView /= SniperZoom;
        return usual;
    }

    // The hero's object goes back to a pool, and the next one to use it may carry another weapon.
    readonly record struct UsualLens(Engine.Cameras.Camera Sight, float FieldOfView);
}
