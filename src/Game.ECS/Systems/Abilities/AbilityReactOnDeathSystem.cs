/*
 * Offers each hero death to the marked abilities that watch that hero. A failed roll does not end
 * the reaction early: it reaches CheckCastNotify as InCooldown.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Events.Heroes;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that answer the fall of a hero.</summary>
public sealed class AbilityReactOnDeathSystem : AbilityReactionSystem<AbilityReact.OnDeath, HeroDiedEvent>
{
    protected override Entity GetSubject(in HeroDiedEvent death) => death.HeroId;

    protected override void React(ref AbilityComponent ability, in HeroDiedEvent death) => TryCast(ability, Roll(ability.model.ReactOnDeathChance));
}
