/*
 * Describes an object that can be destroyed, with its hit points, damage and radius as formulas.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class DestructibleDef
{
    [DDE("key")] public string key;
    /// <summary>
    /// A row without this column gets 0.01, not zero.
    /// </summary>
    [DDE("destroy_time", 0.01f)] public float destroyTime;
    [DDE("type", DestructibleTypes.Projectile)] public DestructibleTypes destructibleType;
    [DDE("damage", null)] public FormulaBigDouble? damageFormula;
    [DDE("radius", null)] public FormulaBigDouble? radius;
    /// <summary>
    /// Besides key, the one column without a default; damage and radius may be null.
    /// </summary>
    [DDE("max_hp")] public FormulaBigDouble maxHp;
    [DDE("prefab", null), AssetOf("prefabs")] public string? prefab;
    [DDE("explosion_prefab", null), AssetOf("prefabs")] public string? explosionPrefab;
    [DDE("shoot_target", false)] public bool shootTarget;
    [DDE("invulnerability_time", 0)] public float invulnerabilityTime;
}
