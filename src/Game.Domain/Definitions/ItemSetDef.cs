using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

/// <summary>Nothing in this game uses it. Items that belong together, for all heroes with one type of weapon.</summary>
[DDEObject]
public sealed class ItemSetDef
{
    [DDE("key")] public string key;
    [DDE("weapon_type", WeaponType.SMG)] public WeaponType weaponType;
}
