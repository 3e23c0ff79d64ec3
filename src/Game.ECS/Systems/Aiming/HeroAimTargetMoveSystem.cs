using Engine.Animation;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Aiming;

/// <summary>Tells each hero's body where to point the weapon.</summary>
public sealed class HeroAimTargetMoveSystem : SystemBase
{
    const float ShoulderHeight = 1.3f;
    const float TurnSpeed = 25;

    [Inject] readonly ComponentStore<AimTargetComponent> targets;
    [Inject] readonly ComponentStore<SkinComponent<BodyKey>> bodies;
    [Inject] readonly ComponentStore<AimRigComponent> rigs;

    Filter squad;

    public override void OnAwake() => squad = World.Filter.With<AimTargetComponent>().With<SkinComponent<BodyKey>>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in squad)
            if (rigs.TryGet(bodies.Get(hero).skinEntity, out var rig))
                Point(rig.aimSolver, ref targets.Get(hero), deltaTime);
    }

    // The target leaps to and fro as the crosshair crosses edges. The direction is eased, so that the body does not twitch with it.
    static void Point(Animator body, ref AimTargetComponent aim, float deltaTime)
    {
        var shoulder = body.Transform.Position + ShoulderHeight * Vector3.UnitY;
        var wanted = aim.targetPosition - shoulder;
        var held = (aim.visualTargetPosition - shoulder).NormalizedOrZero() * wanted.Length();
        body.AimTarget = aim.visualTargetPosition = shoulder + Vector3.Lerp(held, wanted, Smoothing.Share(TurnSpeed, deltaTime));
    }
}
