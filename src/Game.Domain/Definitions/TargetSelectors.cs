/*
 * Offers ready-made selectors and finds them by the key that a table holds. Find maps a key to an
 * instance, and Get passes its key to Find and throws where Find gives null. The instances are
 * shared and their fields can be written, so a change to one reaches everyone who uses it.
 */
using static Game.Domain.CoreConstants.TargetSelectorsKeys;
using static Game.Domain.Definitions.TargetSelectorParameter;

namespace Game.Domain.Definitions;

/// <summary>The usual ways in which abilities choose whom they affect. Tables refer to them by name.</summary>
public static class TargetSelectors
{
    /// <summary>
    /// With nothing set, it equals a row that leaves its columns blank, because the defaults in
    /// TargetSelectorDef are the same as those of C#.
    /// </summary>
    public static readonly TargetSelectorDef All = new();
    public static readonly TargetSelectorDef AllExceptCaster = new() { excludeCaster = true };
    public static readonly TargetSelectorDef CasterOnly = new() { onlyCaster = true };
    public static readonly TargetSelectorDef ByHealth = new() { parameter = Health };
    public static readonly TargetSelectorDef ByHealthDescending = new() { parameter = Health, byDescending = true };
    public static readonly TargetSelectorDef ByHealthExcludeCaster = new() { parameter = Health, excludeCaster = true };
    public static readonly TargetSelectorDef ByHealthIncludeCaster = new() { parameter = Health, includeCaster = true };
    public static readonly TargetSelectorDef ByDamage = new() { parameter = Damage, byDescending = true };
    public static readonly TargetSelectorDef ByDamageDescending = new() { parameter = Damage, byDescending = true };
    public static readonly TargetSelectorDef Random = new() { random = true };

    /// <summary>The selector that a table names. Where it names none, only the caster is meant.</summary>
    public static TargetSelectorDef Get(string? key) => Find(key) ?? throw new ArgumentException("No selector with key " + key);

    /// <summary>
    /// A null key gives CasterOnly, so a null result can only mean an unknown key. A new selector
    /// needs an arm here as well as a field, or tables can't name it.
    /// </summary>
    public static TargetSelectorDef? Find(string? key) => key switch
    {
        null => CasterOnly,
        ALL => All,
        ALL_EXCEPT_CASTER => AllExceptCaster,
        CASTER_ONLY => CasterOnly,
        BY_HEALTH => ByHealth,
        BY_HEALTH_DESCENDING => ByHealthDescending,
        BY_HEALTH_EXCLUDE_CASTER => ByHealthExcludeCaster,
        BY_HEALTH_INCLUDE_CASTER => ByHealthIncludeCaster,
        BY_DAMAGE => ByDamage,
        BY_DAMAGE_DESCENDING => ByDamageDescending,
        RANDOM => Random,
        _ => null,
    };
}
