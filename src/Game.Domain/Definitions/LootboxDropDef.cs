using Velmora.DirtyDataEditor;
using Velmora.DropSystem;

namespace Game.Domain.Definitions;

[DDEObject, DDEImpl(typeof(DropDef), "lootbox")]
public sealed class LootboxDropDef : DropDef
{
    [DDE("key", "lootbox")] public string key;
    [DDE("drops")] public List<DropDef> drops;

    /// <summary>What stands for a reward where there is room for one thing: of a box, the first in it.</summary>
    public static DropDef FirstOf(DropDef drop) => drop is LootboxDropDef { drops: [var first, ..] } ? FirstOf(first) : drop;
}
