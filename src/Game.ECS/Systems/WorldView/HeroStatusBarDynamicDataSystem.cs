using Engine.Reactive;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.DynamicData;

namespace Game.ECS.Systems.WorldView;

/// Shows how the selected hero is doing.
public sealed class HeroStatusBarDynamicDataSystem : EntityDynamicDataSystem<HeroStatusBarUiDynamicData>
{
    // The bar steps down and aside in the first part of the hero's rise, out of the line of sight.
    const float Height = 0.92f;
    const float Aside = 0.4f;
    const float AsideAtWeight = 0.3f;
    const float WeightOfFullStep = 1.65f;

    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<TransformComponent> transforms;

    bool isHiding;

    // The next hero's comes before the last one's goes.
    protected override int UsualCount => 2;

    protected override FilterBuilder Owners =>
        World.Filter.With<HeroComponent>().With<PositionComponent>().With<TransformComponent>().With<HeroSelectedMarker>().Without<HeroStates.Dead>();

    public override void OnAwake()
    {
        base.OnAwake();
        isHiding = false;
    }

    /// Holds for whoever is selected, until they are shown again or the battle ends.
    public void HideStatusBars() => isHiding = true;

    public void ShowStatusBars() => isHiding = false;

    protected override HeroStatusBarUiDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void Write(Entity entity, HeroStatusBarUiDynamicData data)
    {
        ref readonly var hero = ref heroes.Get(entity);
        var transform = transforms.Get(entity).transform;
        var left = 1 - MathF.Min(hero.aimingWeight, AsideAtWeight) / WeightOfFullStep;
        var above = left * left;
        data.Hero.Value = hero.model;
        data.AimTransition.Value = hero.aimingWeight;
        data.WorldPos = positions.Get(entity).position + transform.Up * (Height * above) + transform.Right * (Aside * (1 - above));
        data.IsHiding.Value = isHiding;
    }
}
