using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Patrol;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Camera;

/// Shows the whole squad from behind, and looks over the played hero's shoulder while that one aims.
public sealed class HeroCameraSwitchSystem : SystemBase
{
    const int Shown = 20;
    const int Waiting = 10;

    // How far a hero must have risen for the camera to come, when the trigger is held and when it is not.
    const float RisenOnPurpose = 0.25f;
    const float RisenAnyway = 0.8f;

    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<HeroActiveMarker> active;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<AimActivateMarker> wishes;
    [Inject] readonly ComponentStore<PatrolComponent> ways;
    [Inject] readonly ComponentStore<HeroStates.Patrol> journeys;

    Filter squad;

    public override void OnAwake() => squad = World.Filter.With<HeroComponent>().With<HeroCameraComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        var halfWidth = 0f;
        foreach (var hero in squad)
            halfWidth = MathF.Max(halfWidth, MathF.Abs(heroes.Get(hero).position.X));

        foreach (var hero in squad)
        {
            ref readonly var camera = ref cameras.Get(hero);
            var view = camera.coverCamera.Object.Get<SquadView>();
            if (ways.Has(hero))
                view?.FrameCourt();
            else
                view?.Frame(halfWidth);

            // While the trigger is held the camera stays through a reload. Flying out and in with every magazine would make people dizzy.
            var weight = heroes.Get(hero).aimingWeight;
            // It must not turn with a hero who sets out around his cover, though the trigger may still be held.
            var isAiming = !journeys.Has(hero)
                && (weight > RisenAnyway || (wishes.Has(hero) && (weight > RisenOnPurpose || camera.aimCamera.Priority == Shown)));
            camera.coverCamera.Object.Active = camera.aimCamera.Object.Active = active.Has(hero);
            camera.aimCamera.Priority = selected.Has(hero) && isAiming ? Shown : Waiting;
            camera.coverCamera.Priority = selected.Has(hero) && !isAiming ? Shown : Waiting;
        }
    }
}
