using Game.ECS.Components.Buffs;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Buffs;

/// <summary>An enemy loses every buff when it falls, or leaves the battle alive.</summary>
public sealed class BuffCancelOnUnitDeathSystem : BuffCancelSystem
{
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;

    protected override bool Ends(in BuffComponent buff) => deadUnits.Has(buff.targetEntity) || !World.IsLive(buff.targetEntity);
}
