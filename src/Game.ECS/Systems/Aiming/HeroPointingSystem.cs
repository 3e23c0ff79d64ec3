using Engine.Hosting;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Systems.Input;

namespace Game.ECS.Systems.Aiming;

/// <summary>Knows what of the street lies under the mouse. While its button is up the crosshair is drawn there, and a press aims at it.
/// When the button is let go, the camera takes a moment to get back behind cover. The mouse already points as if it were there,
/// so the crosshair stays where it was on the street, and a quick second press hits the same.</summary>
public sealed class HeroPointingSystem : SystemBase
{
    [Inject] readonly IGameScreen screen;
    [Inject] readonly TouchInputSystem touch;
    [Inject] readonly HeroSights sights;
    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<AimTargetComponent> aims;
    [Inject] readonly ComponentStore<HeroAutoAimMarker> autoAims;
    [Inject] readonly ComponentStore<HeroInStealthMarker> hidden;
    [Inject] readonly ComponentStore<HeroAimOnToggleMarker> withScope;
    [Inject] readonly ComponentStore<HeroAimToggleActiveMarker> scopes;

    SingletonFilter<MainCameraComponent> mainCamera;
    Filter? played;
    Filter aimingByHand;

    /// <summary>Whether the crosshair is drawn at the mouse, in place of its arrow.</summary>
    public bool IsCrosshairAtMouse { get; private set; }

    /// <summary>What a press would aim at, while the crosshair is at the mouse.</summary>
    public SeenPoint Pointed { get; private set; }

    /// <summary>Where the mouse has to be to point at what the played hero aims at. Nothing in the hub, and while the eye is at a scope: the arrow would cover the sight.</summary>
    public Vector2? PlaceOfAim => played is { IsEmpty: false } && !scopes.Has(played.First()) ? PlaceOf(played.First(), aims.Get(played.First()).targetPosition) : null;

    Vector2 SizeInUnits => screen.Size / new PortraitColumn(screen.Size).Scale;

    public override void OnAwake()
    {
        mainCamera = World.FilterSingleton<MainCameraComponent>();
        var playing = World.Filter.With<HeroSelectedMarker>().With<HeroCameraComponent>().With<AimTargetComponent>().Without<HeroDeadMarker>();
        played = playing.Build();
        aimingByHand = playing.Without<HeroAutoAimMarker>().Without<HeroAimOnToggleMarker>().Without<AbilityOwnerCastMarker>().Without<InputBlockedMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        IsCrosshairAtMouse = touch is { IsHolding: false, Hover: not null } && !aimingByHand.IsEmpty && mainCamera.IsValid;
        if (IsCrosshairAtMouse)
            Pointed = Find(aimingByHand.First(), touch.Hover!.Value);
    }

    // A reference to a collider would keep the whole street in memory.
    public override void Dispose() => (IsCrosshairAtMouse, Pointed) = (false, default);

    /// <summary>What of the street the mouse points at, given its place on the canvas.</summary>
    public SeenPoint Find(Entity hero, Vector2 place) => sights.See(hero, PictureOf(hero), place, SizeInUnits);

    /// <summary>Where on the canvas the mouse has to be to point at a place of the street, or nothing when that lies behind the camera.</summary>
    public Vector2? PlaceOf(Entity hero, Vector3 point)
    {
        var seen = PictureOf(hero).WorldToScreen(point, SizeInUnits);
        return seen.Z > 0 ? seen.AsVector2() : null;
    }

    // Heroes with auto-aim and hidden heroes stay up when the button is let go, and on a roof the camera doesn't move. There the present picture counts.
    Engine.Cameras.Camera PictureOf(Entity hero) =>
        autoAims.Has(hero) || hidden.Has(hero) || withScope.Has(hero) ? mainCamera.Instance.camera : cameras.Get(hero).coverSight;
}
