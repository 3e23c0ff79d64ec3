using Velmora.DirtyDataEditor;
using Velmora.DropSystem;

namespace Game.Domain.Definitions;

[DDEObject, DDEImpl(typeof(DropDef), "lootbox")]
public sealed class LootboxDropDef : DropDef
{
    [DDE("key", "lootbox")] public string key;
    [DDE("drops")] public List<DropDef> drops;
}
