using Velmora.Purchasing;

namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(PurchaseDef))]
    public static class Purchases
    {
        public const string GEMS_1 = "Gems_1";
    }
}
