using System.Diagnostics.CodeAnalysis;
using Game.Domain;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Velmora.GameProperties;

namespace Game.ECS.Systems.Heroes;

/// Says which skill a hero should cast unasked, for players who leave that to the squad.
public sealed class HeroAbilityAutoCastSystem : SystemBase
{
    const float CheckEvery = 1;

    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly GamePropertiesModel properties;

    Filter abilitiesFilter;

    public override void OnAwake() =>
        abilitiesFilter = World.Filter.With<AbilityComponent>().With<AbilityActivatableMarker>().Without<AbilityCooldownMarker>().Build();

    public override void OnUpdate(float deltaTime) { }

    public bool CheckAutoCast(ref HeroComponent hero, [NotNullWhen(true)] out string? skillGuid)
    {
        skillGuid = null;
        hero.autoCastDelay = CheckEvery;
        if (!hero.model.IsAbilityCharged || !properties.Get(GameProperties.Booleans.PlayerAutoCast))
            return false;
        foreach (var entity in abilitiesFilter)
            if (abilities.Get(entity).ownerEntity == hero.selfEntity)
                skillGuid = abilities.Get(entity).model.SkillGuid;
        return skillGuid != null;
    }
}
