/*
 * Feeds the status bar of a living raid boss with its model, its cast progress and the key of the
 * skill being cast. Write follows the cast marker to an ability entity, and that ability's model
 * names the skill.
 */
using Engine.Reactive;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Units;
using Game.ECS.DynamicData;

namespace Game.ECS.Systems.WorldView;

public sealed class UnitRaidBossStatusBarDynamicDataSystem : EntityDynamicDataSystem<RaidBossStatusBarUiDynamicData>
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitCasterComponent> casters;
    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly ComponentStore<AbilityOwnerCastMarker> casts;

    protected override FilterBuilder Owners => World.Filter.With<UnitComponent>().With<UnitIsRaidBossMarker>().Without<UnitStates.Dead>();

    protected override RaidBossStatusBarUiDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void Write(Entity entity, RaidBossStatusBarUiDynamicData data)
    {
        data.Unit.Value = units.Get(entity).model;
        // Written whether or not a cast is shown, so IsCasting alone tells if there is one.
        data.CastProgress.Value = casters.Get(entity).castProgress;
        // Casts without an animation are over before anybody could read their name.
        data.IsCasting.Value = abilities.TryGet(casts.Get(entity).ownerCastAbility, out var ability);
        // Without an ability there is no model to read; SkillKey then keeps its last value.
        if (data.IsCasting.Value)
            data.SkillKey.Value = ability.model.Skill.Key;
    }
}
