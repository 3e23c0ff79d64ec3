using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Aiming;

/// Tells each hero's body where to point the weapon.
public sealed class HeroAimTargetMoveSystem : SystemBase
{
    [Inject] readonly ComponentStore<AimTargetComponent> targets;
    [Inject] readonly ComponentStore<SkinComponent<BodyKey>> bodies;
    [Inject] readonly ComponentStore<AimRigComponent> rigs;

    Filter squad;

    public override void OnAwake() => squad = World.Filter.With<AimTargetComponent>().With<SkinComponent<BodyKey>>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in squad)
            if (rigs.TryGet(bodies.Get(hero).skinEntity, out var rig))
                rig.aimSolver.AimTarget = targets.Get(hero).visualTargetPosition;
    }
}
