using Game.Domain.Abilities;
using Game.ECS.Components.Abilities;

namespace Game.ECS.Systems.Abilities;

/// <summary>Counts cooldowns down. An ability without uses left never gets ready again.</summary>
public sealed class AbilityCooldownSystem : SystemBase
{
    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly ComponentStore<AbilityCooldownMarker> coolingDown;

    // Enemies of a kind share one cooldown, which must not run faster for being shared.
    readonly HashSet<AbilityModel> counted = [];
    Filter skillsFilter;

    public override void OnAwake() => skillsFilter = World.Filter.With<AbilityComponent>().With<AbilityCooldownMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in skillsFilter)
        {
            var model = abilities.Get(entity).model;
            if (!model.CooldownExpired && counted.Add(model))
                model.Cooldown -= deltaTime;
            if (model.CooldownExpired && model.HasUses)
                coolingDown.Remove(entity);
        }
        counted.Clear();
    }
}
