/*
 * Describes whom an ability picks, through flags, an optional distance and a parameter to go by.
 * The fields are independent, and nothing here stops flags that contradict each other.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class TargetSelectorDef
{
    [DDE("caster_only", false)] public bool onlyCaster;
    [DDE("owner_exclude", false)] public bool excludeCaster;
    [DDE("include_caster", false)] public bool includeCaster;
    [DDE("by_descending", false)] public bool byDescending;
    [DDE("random", false)] public bool random;
    /// <summary>
    /// Text and not the enumeration itself, so null can mean that no weapon type is named.
    /// </summary>
    [DDE("weapon_type", null), KeyOf(typeof(WeaponType))] public string? weaponType;
    [DDE("special_target", null), KeyOf(typeof(CoreConstants.TargetSelectorSpecialKeys))] public string? specialTarget;
    [DDE("max_distance", null)] public float? maxDistance;
    [DDE("param", TargetSelectorParameter.None)] public TargetSelectorParameter parameter;
}
