using Velmora.Numerics;

namespace Game.UI.Widgets.AdOffers;

/// A reward that waits in the hub for a while, for whoever watches an advertisement.
public sealed class AdOfferRandomCurrencyWidget : StatefulWidget
{
    /// The currency.
    public required string ItemKey { get; init; }

    public BigDouble Amount { get; init; }
}
