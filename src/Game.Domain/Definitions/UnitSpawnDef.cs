/*
 * Holds the spawn rules that a UnitDef row refers to by key.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class UnitSpawnDef
{
    [DDE("key")] public string key;
    [DDE("preferred_ranges", DDE.Empty)] public List<WeaponRange> preferredRanges;
    /// <summary>
    /// Null means that the row sets no number, which differs from a maximum of 0.
    /// </summary>
    [DDE("max_spawn", null)] public int? maxSpawn;
    [DDE("show_intro", false)] public bool showIntro;
}
