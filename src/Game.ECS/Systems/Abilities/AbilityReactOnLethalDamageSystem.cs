using Game.ECS.Components.Abilities;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that step in just before a hero falls.</summary>
public sealed class AbilityReactOnLethalDamageSystem : AbilityReactionSystem<AbilityReact.OnLethalDamage>
{
    public override void OnUpdate(float deltaTime) { }

    /// <summary>Every ability gets its turn, even if an earlier one has already prevented the damage.</summary>
    public void React(Entity damagedEntity, out bool preventDamage)
    {
        preventDamage = false;
        foreach (var entity in Reacting)
        {
            ref var ability = ref abilities.Get(entity);
            if (Watches(ability, damagedEntity) && TryCast(ability, Roll(ability.model.ReactOnLethalDamageChance)))
                preventDamage |= ability.model.PreventDeathOnUse;
        }
    }
}
