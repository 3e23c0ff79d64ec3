/*
 * Describes one buff: its ability, its boosts, what cancels it and the prefabs for its effects.
 * Abilities name buffs by key and a buff names its ability in the same way, so following either
 * link takes a lookup in GameDef's tables.
 */
using Game.Domain.Boosts;
using Velmora.DirtyDataEditor;
using static Game.Domain.CoreConstants.Buffs;

namespace Game.Domain.Definitions;

/// <summary>
/// The names that the row's formulas may use come from BuffVariables.ALL, which BuffModifierDef
/// also takes and extends.
/// </summary>
[DDEObject, Variables(BuffVariables.ALL)]
public sealed class BuffDef
{
    [DDE("key")] public string key;
    [DDE("ability_key"), KeyOf(typeof(AbilityDef))] public string abilityKey;
    [DDE("base")] public BuffBoostsDef baseBoosts;
    [DDE("cancel_on_reload", false)] public bool cancelOnReload;
    [DDE("cancel_on_shot", false)] public bool cancelOnShot;
    [DDE("keep_alive", false)] public bool keepAlive;
    [DDE("is_hidden", false)] public bool isHidden;
    [DDE("is_unique", false)] public bool isUnique;
    [DDE("is_grouped", false)] public bool isGrouped;
    [DDE("collect_target_damage", false)] public bool collectTargetDamage;
    [DDE("body_effect_prefab", null), AssetOf("prefabs")] public string? bodyEffectPrefab;
    [DDE("weapon_effect_prefab", null), AssetOf("prefabs")] public string? weaponEffectPrefab;
    [DDE("body_effect_prefab_on_cancel", null), AssetOf("prefabs")] public string? bodyEffectPrefabOnCancel;
    [DDE("body_effect_prefab_on_apply", null), AssetOf("prefabs")] public string? bodyEffectPrefabOnApply;
}
