/*
 * Holds the ad offer's view reference, made once from its path and then shared.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class AdOffers
        {
            public static readonly WidgetViewReference AdOfferRandomCurrency = Make("ui/AdOffer/Ad Offer Random Currency");
        }
    }
}
