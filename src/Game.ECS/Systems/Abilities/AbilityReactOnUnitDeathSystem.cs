using Game.Domain.Abilities;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Units;
using Game.ECS.Events.Units;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that answer the fall of an enemy. The enemy's own abilities react here too: they are removed later in this frame.</summary>
public sealed class AbilityReactOnUnitDeathSystem : AbilityReactionSystem<AbilityReact.OnUnitDeath, UnitDiedEvent>
{
    [Inject] readonly ComponentStore<UnitComponent> units;

    protected override Entity GetSubject(in UnitDiedEvent death) => death.UnitId;

    protected override bool TakesPart(in AbilityComponent ability, Entity subject) => WatchesUnlessExcepted(ability, subject);

    protected override void React(ref AbilityComponent ability, in UnitDiedEvent death)
    {
        var availability = Roll(ability.model.ReactOnUnitDeathChance);
        if (availability == AbilityCastAvailability.Available && !Fits(ability.model.Def.conditionDeathUnitKey, units.Get(death.UnitId).model.Key))
            availability = AbilityCastAvailability.NoTarget;
        TryCast(ability, availability);
    }
}
