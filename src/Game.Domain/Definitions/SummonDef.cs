/*
 * Describes a kind of summon; the size limit and the list of wish slots are separate columns, not
 * compared here.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class SummonDef
{
    [DDE("key")] public string key;
    [DDE("max_size_wish_slots")] public int maxSizeWishSlots;
    [DDE("animation_prefab", null), AssetOf("prefabs")] public string? animationPrefab;
    [DDE("wish_slots", DDE.Empty), KeyOf(typeof(WishListSlotDef))] public List<string> wishSlots;
}
