/*
 * Gives heroes and living enemies their abilities when they appear. TrackOwners has to run first;
 * it sets up a processor for each kind, whose callbacks look up the owner's active skills and
 * publish a spawn request per ability. The abilities exist only once those requests are served.
 */
using Game.Domain.Abilities;
using Game.Domain.Skills;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Abilities;

namespace Game.ECS.Systems.Abilities;

// Who has which abilities. Heroes keep theirs when they fall; enemies lose them.
public sealed partial class AbilitiesSystem
{
    [Inject] readonly RequestChannel<AbilitySpawnRequest> spawns;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitCasterComponent> casters;
    [Inject] readonly AbilitiesModel abilitiesModel;
    [Inject] readonly SkillsModel skillsModel;
    [Inject] readonly AbilitySpawnSystem spawnSystem;

    StateProcessor<HeroSkillOwnerStateComponent> heroOwners;
    StateProcessor<UnitSkillOwnerStateComponent> unitOwners;

    void TrackOwners()
    {
        heroOwners = new(World.Filter.With<HeroComponent>().Build(), InitHeroState);
        // The dead marker takes an enemy out of the filter, which sets off the cleanup. Heroes are
        // filtered without a marker and have no cleanup.
        unitOwners = new(World.Filter.With<UnitComponent>().Without<UnitDeadMarker>().Build(), InitUnitState, CleanupUnitState);
    }

    HeroSkillOwnerStateComponent InitHeroState(Entity entity)
    {
        var hero = heroes.Get(entity).model;
        GiveAbilities(entity, hero.Key, hero.Guid, unitGuid: null);
        return default;
    }

    UnitSkillOwnerStateComponent InitUnitState(Entity entity)
    {
        var unit = units.Get(entity).model;
        casters.Set(entity, new() { abilityCheckCooldown = unit.AbilityCooldown });
        GiveAbilities(entity, unit.Key, heroGuid: null, unit.Guid);
        // The cleanup receives nothing but this state, so the entity has to be kept in it.
        return new(entity);
    }

    void GiveAbilities(Entity owner, string ownerKey, string? heroGuid, string? unitGuid)
    {
        var skills = skillsModel.Values;
        // UnitKey counts only where HeroKey is null. A skill with neither matches nobody.
        for (var i = 0; i < skills.Count; i++)
            if ((skills[i].HeroKey ?? skills[i].UnitKey) == ownerKey && skills[i].IsActive)
                foreach (var ability in abilitiesModel.FindBySkill(skills[i].Guid))
                    spawns.Publish(new(owner, ability.Guid, heroGuid, unitGuid));
    }

    // Also for an enemy that left without dying, or its abilities would stay until the battle ends.
    void CleanupUnitState(UnitSkillOwnerStateComponent state)
    {
        // Abilities don't hang on their owner, so all of them are searched for its entity.
        foreach (var entity in abilitiesFilter)
            if (abilities.Get(entity).ownerEntity == state.SelfEntity)
                spawnSystem.Despawn(entity);
    }

    struct HeroSkillOwnerStateComponent;

    readonly record struct UnitSkillOwnerStateComponent(Entity SelfEntity);
}
