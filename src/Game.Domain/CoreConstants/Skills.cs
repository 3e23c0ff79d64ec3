/*
 * Holds the keys of skill definitions that code has to name directly.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(SkillDef))]
    public static class Skills
    {
        public const string DEADLY_BLOW = "DeadlyBlow";
        public const string HELI_COMMON_1 = "HeliCommon1";
    }
}
