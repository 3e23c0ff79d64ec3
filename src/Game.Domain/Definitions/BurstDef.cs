/*
 * Describes one burst of a hero: its unlock tier, its boosts and a price formula per currency.
 */
using Game.Domain.Boosts;
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject, Variables("n")]
public sealed class BurstDef
{
    [DDE("key")] public string key;
    [DDE("hero_key"), KeyOf(typeof(HeroDef))] public string heroKey;
    [DDE("unlock_tier", 0)] public int unlockTier;
    /// <summary>
    /// The formulas may use n; without this column the price is empty, not null.
    /// </summary>
    [DDE("price", DDE.Empty), KeyOf(typeof(CurrencyDef))] public Dictionary<string, FormulaBigDouble> price;
    [DDE("hero", null)] public HeroBoostsDef? hero;
}
