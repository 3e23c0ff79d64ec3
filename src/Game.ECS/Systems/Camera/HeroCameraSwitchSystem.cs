using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Patrol;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Camera;

/// <summary>Shows the whole squad from behind, and looks over the played hero's shoulder while that one aims.</summary>
public sealed class HeroCameraSwitchSystem : SystemBase
{
    const int Shown = 20;
    const int Waiting = 10;
    const int Following = 100;

    // How far a hero must have risen for the camera to come, when the trigger is held and when it is not.
    const float RisenOnPurpose = 0.25f;
    const float RisenAnyway = 0.8f;

    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<HeroActiveMarker> active;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<AimActivateMarker> wishes;
    [Inject] readonly ComponentStore<PatrolComponent> ways;

    Filter squad;
    Filter played;

    /// <summary>Whether the played hero's follow camera is on.</summary>
    public bool IsFollowCameraActive => !played.IsEmpty && cameras.Get(played.First()).followCamera.Object.Active;

    public override void OnAwake()
    {
        squad = World.Filter.With<HeroComponent>().With<HeroCameraComponent>().Build();
        played = World.Filter.With<HeroSelectedMarker>().With<HeroCameraComponent>().Build();
        DisableFollowCamera();
    }

    /// <summary>Looks from behind the played hero at a point, wherever it goes.</summary>
    public void EnableFollowCamera(Transform lookAt)
    {
        DisableFollowCamera();
        if (!played.IsEmpty)
            Follow(played.First(), lookAt);
    }

    // Switches it off on all heroes: the player may have changed heroes since it was switched on.
    public void DisableFollowCamera()
    {
        foreach (var hero in squad)
            Follow(hero, null);
    }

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

            var weight = heroes.Get(hero).aimingWeight;
            var isAiming = weight > RisenAnyway || (wishes.Has(hero) && weight > RisenOnPurpose);
            camera.coverCamera.Object.Active = camera.aimCamera.Object.Active = active.Has(hero);
            camera.aimCamera.Priority = selected.Has(hero) && isAiming ? Shown : Waiting;
            camera.coverCamera.Priority = selected.Has(hero) && !isAiming ? Shown : Waiting;
        }
    }

    void Follow(Entity hero, Transform? target)
    {
        var camera = cameras.Get(hero).followCamera;
        camera.Object.Active = target != null;
        camera.LookAt = target;
        camera.Priority = target != null ? Following : 0;
    }
}
