/*
 * Gathers the asset paths of prefabs that code names by constant, from camera helpers and buff
 * effects to map plates. They are plain strings, so the compiler does not notice when an asset is
 * moved or renamed; the constant has to change with it.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class Prefabs
    {
        /// <summary>
        /// Spaces and capitals are part of the path and have to match the asset.
        /// </summary>
        public const string CAMERA_FOCUS = "prefabs/Misc/Camera Focus.prefab";
        public const string PROJECTILE_CAMERA_FOCUS = "prefabs/Misc/Projectile Camera Focus.prefab";
        public const string BULLET_LINE = "prefabs/Misc/Bullet Line.prefab";
        public const string AIM_LINE = "prefabs/Misc/Aim Line.prefab";
        public const string FIELD_OF_VIEW = "prefabs/Misc/Field Of View.prefab";
        public const string SKILL_OBJECT = "prefabs/Misc/SkillObject.prefab";
        public const string LOAD_ROCKET = "prefabs/Misc/LoadRocket.prefab";
        public const string TELEPORT_START = "prefabs/Misc/TeleportStart.prefab";
        public const string TELEPORT_END = "prefabs/Misc/TeleportEnd.prefab";
        public const string HEAL_EFFECT = "prefabs/Buffs/HealStream.prefab";
        public const string REPAIR_EFFECT = "prefabs/Buffs/Repair.prefab";
        public const string GAIN_ENERGY_EFFECT = "prefabs/Buffs/EnergyStream.prefab";
        public const string OPEN_REVIVE = "prefabs/Buffs/OpenRevive.prefab";
        public const string VICTORY_EFFECT = "prefabs/Misc/VictoryFX.prefab";
        public const string HERO_JOHN_SKIN = "prefabs/HeroSkins/John.prefab";
        public const string MAP_HERO = "prefabs/Heroes/MapHero.prefab";
        public const string MISSION_PLATE = "prefabs/Road/Mission.prefab";
        public const string BOSS_MISSION_PLATE = "prefabs/Road/Boss Mission.prefab";
        /// <summary>
        /// Unlike the paths above, this one starts at ui/ and has no .prefab extension, so code
        /// must not assume a common root or ending.
        /// </summary>
        public const string DOUBLE_TAP_EFFECT = "ui/Effects/Double Tap Effect";
    }
}
