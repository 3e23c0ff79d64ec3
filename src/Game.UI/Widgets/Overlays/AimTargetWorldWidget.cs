using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.Locations;
using Game.ECS.DynamicData;
using Game.ECS.Events.Heroes;
using Game.UI.Views.Overlays;

namespace Game.UI.Widgets.Overlays;

/// <summary>The crosshair. Each weapon brings its own view, and so does a scope.</summary>
public sealed class AimTargetWorldWidget(AimTargetUiDynamicData data) : DynamicDataWidget<AimTargetUiDynamicData>(data);

sealed class AimTargetWorldState : WorldOverlayState<AimTargetWorldWidget, AimTargetUiDynamicData>, IAimTargetWorldState
{
    readonly Computed<WidgetViewReference> view;

    [Inject] readonly World world;
    [Inject] readonly LocationsModel locations;

    public AimTargetWorldState() => view = new(StateLifetime, ChooseView);

    public override WidgetViewReference View => view.Value;

    public int MaxAmmo => Data.MaxAmmo.Value;

    public int CurrentAmmo => Data.CurrentAmmo.Value;

    public float Charge => Data.Charge.Value;

    public bool IsHolding => Data.IsHolding.Value;

    public float AimTransition => Data.AimTransition.Value;

    public float Recoil => Data.Recoil.Value;

    public bool HasTarget => Data.HasTarget.Value;

    public bool IsHiding => Data.IsHiding.Value;

    public Action? OnCriticalShot { get; set; }

    public Action? OnShot { get; set; }

    protected override void InitState() => world.Events<HeroShotHitEvent>().Subscribe(StateLifetime, PlayHitEffect);

    WidgetViewReference ChooseView()
    {
        if (locations.Current is { IsStealthPuzzle: true })
            return UiConstants.Views.World.Scope;
        return Data.Weapon.Value.CrosshairViewPrefab is { } address ? address : UiConstants.Views.World.PlainCrosshair;
    }

    void PlayHitEffect(ReadOnlySpan<HeroShotHitEvent> hits)
    {
        foreach (ref readonly var hit in hits)
            if (hit.IsHeroSelected)
                (hit.IsCritical ? OnCriticalShot : OnShot)?.Invoke();
    }
}
