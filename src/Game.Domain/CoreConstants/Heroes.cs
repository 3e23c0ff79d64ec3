/*
 * Holds the keys of three heroes, a word for a random one, and limits for tiers and levels.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class Heroes
    {
        [KeyOf(typeof(HeroDef))] public const string John = "HeroAssaultJohn";
        [KeyOf(typeof(HeroDef))] public const string Wicked = "Hero_Girl_17";
        [KeyOf(typeof(HeroDef))] public const string LollyQuin = "Hero_Lolly_Quin";
        /// <summary>
        /// Has no KeyOf, unlike the heroes above, so it isn't declared a key of HeroDef.
        /// </summary>
        public const string RANDOM_HERO = "Random";
        public const int MAX_TIER = 15;
        public const int MAX_MIN_LEVEL_RANGE = 20;
        public const int MIN_TIER = 5;
    }
}
