using Velmora.Boosts;
using Velmora.DirtyDataEditor;

namespace Game.Domain.Boosts;

[DDEObject]
public sealed class CurrencyBoostDef : BoostsBaseDef<CurrencyParameter>
{
    [DDE("max_amount", null), Parameter(CurrencyParameter.MaxAmount)] public BigDoubleBoostDef? maxAmount;
}
