using Engine.Reactive;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.DynamicData;

namespace Game.ECS.Systems.WorldView;

/// <summary>Shows how the selected hero is doing.</summary>
public sealed class HeroStatusBarDynamicDataSystem : EntityDynamicDataSystem<HeroStatusBarUiDynamicData>
{
    // On the hero, where it hides nothing of the street: low in cover, and above the belt when the camera comes close.
    static readonly Vector3 InCover = new(0, 0.3f, 0);
    static readonly Vector3 WhileAiming = new(0, 0.98f, 0);

    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<PositionComponent> positions;

    bool isHiding;

    // During a change of hero there are two.
    protected override int UsualCount => 2;

    protected override FilterBuilder Owners =>
        World.Filter.With<HeroComponent>().With<PositionComponent>().With<HeroSelectedMarker>().Without<HeroStates.Dead>();

    public override void OnAwake()
    {
        base.OnAwake();
        isHiding = false;
    }

    /// <summary>Holds for whoever is selected, until they are shown again or the battle ends.</summary>
    public void HideStatusBars() => isHiding = true;

    public void ShowStatusBars() => isHiding = false;

    protected override HeroStatusBarUiDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void Write(Entity entity, HeroStatusBarUiDynamicData data)
    {
        ref readonly var hero = ref heroes.Get(entity);
        data.Hero.Value = hero.model;
        data.AimTransition.Value = hero.aimingWeight;
        data.WorldPos = positions.Get(entity).position + Vector3.Lerp(InCover, WhileAiming, hero.aimingWeight);
        data.IsHiding.Value = isHiding;
    }
}
