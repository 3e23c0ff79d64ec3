/*
 * Gives each table one path pattern: the root folder Configs, one open folder, and the table's
 * name in lower case with underscores. No pattern carries a file extension, so the code that
 * resolves them has to allow for that. The values are constants, which the compiler copies into
 * the assemblies that use them; after a change those must be built again.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    /// <summary>Where the tables are. A "*" stands for any folder, so that an area may bring rows of its own.</summary>
    public static class Configs
    {
        /// <summary>
        /// With folders A and B under Configs, this covers both Configs/A/features and
        /// Configs/B/features.
        /// </summary>
        public const string FEATURES = "Configs/*/features";
        public const string PURCHASES = "Configs/*/purchases";
        public const string HEROES = "Configs/*/heroes";
        public const string CAMPAIGNS = "Configs/*/campaigns";
        public const string LOCATIONS = "Configs/*/locations";
        public const string UNITS = "Configs/*/units";
        public const string WEAPONS = "Configs/*/weapons";
        public const string PROPERTIES = "Configs/*/properties";
        public const string PROJECTILES = "Configs/*/projectiles";
        /// <summary>
        /// Three tables have similar names: this one, core_achievements and ad_achievements. The
        /// last part of the path is fixed, so this pattern doesn't take in the other two.
        /// </summary>
        public const string ACHIEVEMENTS = "Configs/*/achievements";
        public const string PROGRESS_TRACKS = "Configs/*/progress_tracks";
        public const string ABILITIES = "Configs/*/abilities";
        public const string ABILITY_CASTS = "Configs/*/ability_casts";
        public const string CUTSCENES = "Configs/*/cutscenes";
        /// <summary>
        /// Buffs and their modifiers are separate tables, and loading one doesn't bring the other.
        /// </summary>
        public const string BUFFS = "Configs/*/buffs";
        public const string BUFF_MODIFIERS = "Configs/*/buff_modifiers";
        public const string CURRENCIES = "Configs/*/currencies";
        public const string DROPS = "Configs/*/drops";
        public const string MAIN_TABS = "Configs/*/main_tabs";
        public const string TEAMS = "Configs/*/teams";
        public const string SUMMONS = "Configs/*/summons";
        public const string RECEIPTS = "Configs/*/receipts";
        public const string ITEMS = "Configs/*/items";
        public const string TIME_REWARDS = "Configs/*/time_rewards";
        public const string SUMMON_ITEMS = "Configs/*/summon_items";
        public const string TUTORIALS = "Configs/*/tutorials";
        public const string DESTRUCTIBLES = "Configs/*/destructibles";
        public const string SKILLS = "Configs/*/skills";
        public const string SQUAD_SLOTS = "Configs/*/squad_slots";
        public const string UNIT_STATS = "Configs/*/unit_stats";
        /// <summary>
        /// The star stands only for the folder, so this doesn't match special_orders_rewards,
        /// although that name begins the same way.
        /// </summary>
        public const string SPECIAL_ORDERS = "Configs/*/special_orders";
        public const string SPECIAL_ORDERS_REWARDS = "Configs/*/special_orders_rewards";
        /// <summary>
        /// Differs from UNIT_STATS only by the prefix in the last part; the two patterns name
        /// different tables.
        /// </summary>
        public const string STATS = "Configs/*/stats";
        public const string EQUIPPED_SLOTS = "Configs/*/equipped_slots";
        public const string UNIT_SPAWNS = "Configs/*/unit_spawns";
        public const string BURSTS = "Configs/*/bursts";
        public const string ENDLESS_TOWERS = "Configs/*/endless_towers";
        public const string WISH_LIST_SLOTS = "Configs/*/wish_list_slots";
        public const string AD_OFFERS = "Configs/*/ad_offers";
        /// <summary>
        /// The store is spread over three tables: items, currency items and gifts. Each needs its
        /// own pattern, since there is no star in the table's name.
        /// </summary>
        public const string STORE_ITEMS = "Configs/*/store_items";
        public const string STORE_CURRENCY_ITEMS = "Configs/*/store_currency_items";
        public const string STORE_GIFTS = "Configs/*/store_gifts";
        public const string QUESTS = "Configs/*/quests";
        public const string REWARD_PASSES = "Configs/*/reward_passes";
        public const string CORE_ACHIEVEMENTS = "Configs/*/core_achievements";
        public const string AD_ACHIEVEMENTS = "Configs/*/ad_achievements";
        public const string NOTIFICATIONS = "Configs/*/notifications";
    }
}
