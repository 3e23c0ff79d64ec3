using Velmora.Boosts;
using Velmora.DirtyDataEditor;

namespace Game.Domain.Boosts;

/// <summary>Nothing in this game uses it. Boosts of currencies, as a table could write them.</summary>
[DDEObject]
public sealed class CurrencyBoostDef : BoostsBaseDef<CurrencyParameter>
{
    [DDE("max_amount", null), Parameter(CurrencyParameter.MaxAmount)] public BigDoubleBoostDef? maxAmount;
}
