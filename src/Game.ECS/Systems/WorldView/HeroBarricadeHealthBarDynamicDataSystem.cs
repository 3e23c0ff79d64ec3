using Engine.Reactive;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.DynamicData;

namespace Game.ECS.Systems.WorldView;

/// <summary>Shows how much the barricade of the selected hero can still take, while the hero is behind it.</summary>
public sealed class HeroBarricadeHealthBarDynamicDataSystem : EntityDynamicDataSystem<BarricadeHealthBarUiDynamicData>
{
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroBarricadeComponent> barricades;

    // During a change of hero there are two.
    protected override int UsualCount => 2;

    protected override FilterBuilder Owners =>
        World.Filter.With<HeroComponent>().With<HeroSelectedMarker>().With<HeroBarricadeComponent>().Without<AimingMarker>();

    protected override BarricadeHealthBarUiDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void Write(Entity entity, BarricadeHealthBarUiDynamicData data)
    {
        ref readonly var hero = ref heroes.Get(entity);
        data.Hero.Value = hero.model;
        data.HeroAimTransition.Value = hero.aimingWeight;
        data.WorldPos = barricades.Get(entity).root.Position;
    }
}
