using Game.ECS.Components.Abilities;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that try their luck whenever their cooldown is over.</summary>
public sealed class AbilityReactOnCooldownSystem : AbilityReactionSystem<AbilityReact.OnCooldown>
{
    [Inject] readonly ComponentStore<AbilityCooldownMarker> coolingDown;

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in Reacting)
            if (!coolingDown.Has(entity))
                React(abilities.Get(entity));
    }

    // Bad luck costs a whole cooldown. Rolled again in the next frame, any chance would be as good as certainty.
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
