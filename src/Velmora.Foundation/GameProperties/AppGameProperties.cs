using Velmora.GameProperties;

namespace Velmora;

/// <summary>The framework's own game properties.</summary>
public static class AppGameProperties
{
    /// <summary>The switches.</summary>
    public static class Booleans
    {
        /// <summary>Whether the player has a subscription.</summary>
        public static readonly BoolGamePropertyName HasSubscription = "has_subscription";

        /// <summary>Whether the details of a value also list boosts that add nothing.</summary>
        public static readonly BoolGamePropertyName ShowNothingBoostsInDetails = "show_nothing_boosts";
    }

    /// <summary>The whole numbers.</summary>
    public static class Ints
    {
        /// <summary>Minutes played.</summary>
        public static readonly IntGamePropertyName Playtime = "playtime";

        /// <summary>Hours since the game was first opened, rounded up.</summary>
        public static readonly IntGamePropertyName HoursSinceInstall = "hours_since_install";
    }
}
