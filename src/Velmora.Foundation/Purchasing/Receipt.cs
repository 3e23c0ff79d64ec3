using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Engine.Hosting;

namespace Velmora.Purchasing;

/// <summary>A store's proof that something was paid.</summary>
readonly record struct Receipt(string? Store, string? Payload)
{
    /// <summary>Whether it can tell until when a subscription runs.</summary>
    public bool TellsOfSubscription()
    {
        if (Store == null || Payload == null)
        {
            Log.Warning("The product receipt does not contain enough information");
            return false;
        }
        if (Store != "GooglePlay")
            return Store is "AppleAppStore" or "AmazonApps" or "MacAppStore" or LocalBillingSdk.StoreName;
        if (PayloadAndroid.Read(Payload).json != null)
            return true;
        Log.Warning("The product receipt does not contain enough information, the 'json' field is missing");
        return false;
    }

    public static Receipt Read(string text) => ReceiptJson.Read(text, ReceiptJson.Default.Receipt);
}

/// <summary>What the store of Android puts into a receipt.</summary>
readonly record struct PayloadAndroid(string? json, string? signature)
{
    public static PayloadAndroid Read(string text) => ReceiptJson.Read(text, ReceiptJson.Default.PayloadAndroid);
}

[JsonSerializable(typeof(Receipt)), JsonSerializable(typeof(PayloadAndroid))]
sealed partial class ReceiptJson : JsonSerializerContext
{
    // The player has paid all the same, so a damaged text only counts as an empty one.
    public static T Read<T>(string text, JsonTypeInfo<T> type) where T : struct
    {
        try
        {
            return JsonSerializer.Deserialize(text, type);
        }
        catch (JsonException exception)
        {
            Log.Exception(exception, "A receipt of the store can't be read");
            return default;
        }
    }
}
