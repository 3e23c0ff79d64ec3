using Velmora.Purchasing;

namespace Game.Domain;

public static partial class CoreConstants
{
    /// <summary>Nothing in this game uses it. The key of a purchase.</summary>
    [KeyOf(typeof(PurchaseDef))]
    public static class Purchases
    {
        public const string GEMS_1 = "Gems_1";
    }
}
