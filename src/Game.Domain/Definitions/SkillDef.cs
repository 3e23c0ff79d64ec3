/*
 * Links a skill to a burst, a hero and a unit, each by an optional key. Levels and tiers are
 * separate lists, empty by default.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class SkillDef
{
    [DDE("key")] public string key;
    [DDE("burst_key", null), KeyOf(typeof(BurstDef))] public string? burstKey;
    [DDE("hero_key", null), KeyOf(typeof(HeroDef))] public string? heroKey;
    [DDE("unit_key", null), KeyOf(typeof(UnitDef))] public string? unitKey;
    [DDE("levels", DDE.Empty)] public List<int> levels;
    [DDE("tiers", DDE.Empty)] public List<int> tiers;
    [DDE("view_order", 0)] public int viewOrder;
}
