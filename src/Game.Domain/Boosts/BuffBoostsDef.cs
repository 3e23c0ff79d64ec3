/*
 * Lets a table row boost the parameters of a buff. The base class finds the fields by reflection,
 * so each public field needs a Parameter attribute; a null field means no boost.
 */
using Velmora.Boosts;
using Velmora.DirtyDataEditor;
using static Game.Domain.Boosts.BuffParameter;

namespace Game.Domain.Boosts;

[DDEObject]
public sealed class BuffBoostsDef : BoostsBaseDef<BuffParameter>
{
    [DDE("max_duration", null), Parameter(BuffMaxDuration)] public BigDoubleBoostDef? maxDuration;
    [DDE("max_stack", null), Parameter(BuffMaxStack)] public BigDoubleBoostDef? maxStack;
    [DDE("refresh_on_stack", null), Parameter(BuffRefreshOnStack)] public BigDoubleBoostDef? refreshOnStack;
    [DDE("taunt", null), Parameter(BuffTauntRating)] public BigDoubleBoostDef? tauntRating;
}
