/*
 * Holds a tier with two whole-number amounts, copies and masterCoins, both 0 by default.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class ReceiptDef
{
    [DDE("key")] public string key;
    [DDE("tier")] public int tier;
    [DDE("copies", 0)] public int copies;
    [DDE("master_coins", 0)] public int masterCoins;
}
