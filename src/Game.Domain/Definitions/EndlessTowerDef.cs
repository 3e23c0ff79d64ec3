/*
 * Describes one endless tower: its location, its unlock condition and its currency drops.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject, Variables("levelNumber isMultipleTenLevel")]
public sealed class EndlessTowerDef
{
    [DDE("key")] public string key;
    [DDE("location_key"), KeyOf(typeof(LocationDef))] public string locationKey;
    [DDE("unlock_condition", null)] public FormulaPredicate? unlockCondition;
    /// <summary>
    /// The keys are currencies, and each formula may use levelNumber and isMultipleTenLevel.
    /// </summary>
    [DDE("currency_drops"), KeyOf(typeof(CurrencyDef))] public Dictionary<string, FormulaBigDouble> currencyDrops;
}
