/*
 * Describes a team: its size, its slots and the heroes it starts with or always has. The lists
 * hold keys and are empty by default.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class TeamDef
{
    [DDE("key")] public string key;
    [DDE("max_size")] public int maxSize;
    [DDE("is_main_team", false)] public bool isMainTeam;
    [DDE("squad_slots", DDE.Empty), KeyOf(typeof(SquadSlotDef))] public List<string> squadSlots;
    /// <summary>
    /// Holds the name of a WeaponType member as text; null means that the row names none.
    /// </summary>
    [DDE("require_weapon_type", null), KeyOf(typeof(WeaponType))] public string? requireWeaponType;
    [DDE("initial_heroes", DDE.Empty), KeyOf(typeof(HeroDef))] public List<string> initialHeroes;
    [DDE("always_equip_heroes", DDE.Empty), KeyOf(typeof(HeroDef))] public List<string> alwaysEquipHeroes;
    [DDE("can_edit", false)] public bool canEdit;
}
