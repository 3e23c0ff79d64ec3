using Velmora.GameProperties;

namespace Velmora;

/// <summary>What the player can set.</summary>
public static class SettingsGameProperties
{
    /// <summary>Whether the device may vibrate.</summary>
    public static readonly BoolGamePropertyName Vibration = new("Vibration", true);

    /// <summary>Whether the picture is drawn with everything it has.</summary>
    public static readonly BoolGamePropertyName HighQuality = new("HighQuality", true);

    /// <summary>Whether the game spares the battery.</summary>
    public static readonly BoolGamePropertyName BatterySave = "BatterySave";

    /// <summary>Whether the frame rate is shown.</summary>
    public static readonly BoolGamePropertyName FrameRateCounter = "FrameRateCounter";

    /// <summary>Whether the game may send notifications.</summary>
    public static readonly BoolGamePropertyName PushNotifications = new("PushNotifications", true);
}
