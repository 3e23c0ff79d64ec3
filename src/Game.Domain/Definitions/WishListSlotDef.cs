/*
 * Holds a wish list slot's key and the drop weight it adds.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class WishListSlotDef
{
    [DDE("key")] public string key;
    [DDE("additional_drop_weight")] public float additionalDropWeight;
}
