using Velmora.DirtyDataEditor;
using Velmora.Localization;

namespace Velmora.Purchasing;

/// <summary>Something that the platform's store sells for money.</summary>
[DDEObject]
public sealed class PurchaseDef
{
    /// <summary>What the game calls it.</summary>
    [DDE("key")] public string key = null!;

    /// <summary>What the store of Android calls it.</summary>
    [DDE("android_id", null)] public string? androidID;

    /// <summary>What the store of iOS calls it.</summary>
    [DDE("ios_id", null)] public string? iosID;

    /// <summary>How often it can be bought.</summary>
    [DDE("type")] public ProductType type;

    /// <summary>What it costs where the store tells no price of its own.</summary>
    [DDE("price_usd_cents")] public int priceUsdCents;

    /// <summary>The same price in US dollars.</summary>
    public decimal PriceUsd => priceUsdCents / 100m;

    /// <summary>The same price as players read it, such as "$10", "$4.99" or "4,99 $".</summary>
    public string PriceText => PriceUsd.ToString(priceUsdCents % 100 == 0 ? "C0" : "C2", LocalizationService.Numbers);

    /// <summary>The kinds of things that are sold.</summary>
    public enum ProductType
    {
        /// <summary>Is used up and can be bought again.</summary>
        Consumable,

        /// <summary>Is bought once and kept.</summary>
        NonConsumable,

        /// <summary>Is paid for again and again.</summary>
        Subscription,
    }
}
