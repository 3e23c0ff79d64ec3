/*
 * Describes a drop of kind "item"; its rarity is a plain int, 1 by default.
 */
using Velmora.DirtyDataEditor;
using Velmora.DropSystem;

namespace Game.Domain.Definitions;

[DDEObject, DDEImpl(typeof(DropDef), "item")]
public sealed class ItemDropDef : DropDef
{
    [DDE("item"), KeyOf(typeof(ItemDef))] public string item;
    [DDE("rarity", 1)] public int rarity;
}
