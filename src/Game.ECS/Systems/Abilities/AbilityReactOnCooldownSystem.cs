using Game.ECS.Components.Abilities;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that have a chance to take effect whenever their cooldown is over.</summary>
public sealed class AbilityReactOnCooldownSystem : AbilityReactionSystem<AbilityReact.OnCooldown>
{
    [Inject] readonly ComponentStore<AbilityCooldownMarker> coolingDown;

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in Reacting)
            if (!coolingDown.Has(entity))
                React(abilities.Get(entity));
    }

    // A failed roll starts a whole cooldown. Rolling again in every frame would make any chance a certainty.
    void React(in AbilityComponent ability)
    {
        var isLucky = RandomUtils.Roll(ability.model.ReactOnCooldownChance);
        if (!isLucky)
        {
            ability.model.Cooldown = ability.model.MaxCooldown;
            coolingDown.Add(ability.selfEntity);
        }
        TryCast(ability, When(isLucky));
    }
}
