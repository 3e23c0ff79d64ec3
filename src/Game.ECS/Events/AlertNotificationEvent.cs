using Game.Domain;
using Velmora.Numerics;

namespace Game.ECS.Events;

/// <summary>A short note slides in over the screen and leaves by itself. Its key also tells it from the others that wait.</summary>
public readonly record struct AlertNotificationEvent(
    string AlertType, string NotificationKey, bool ReplaceCurrent = false, bool WithMove = false, float AppearTime = 1.5f)
{
    public AlertNotificationEvent(string alertType, string notificationKey, object[] notificationArgs, bool withMove = false)
        : this(alertType, notificationKey, WithMove: withMove) => NotificationArgs = notificationArgs;

    /// <summary>What the text shows in place of {0}, {1} and so on.</summary>
    public object[] NotificationArgs { get; } = [];

    /// <summary>Says why the player can't have what they have just touched.</summary>
    public static AlertNotificationEvent Refusal(string notificationKey, params object[] notificationArgs) =>
        new(CoreConstants.AlertNotifications.AlertTypes.GENERIC, notificationKey, notificationArgs, withMove: true) { ReplaceCurrent = true };

    /// <summary>Says how much of a currency the player lacks for a purchase.</summary>
    public static AlertNotificationEvent Missing(string currencyKey, BigDouble amount) =>
        Refusal(CoreConstants.AlertNotifications.MISSING_CURRENCY, BigString.ToString(BigDouble.Ceiling(amount)), currencyKey);

    /// <summary>A whole sentence about something that went wrong. It stays long enough to be read.</summary>
    public static AlertNotificationEvent BadNews(string notificationKey) =>
        new(CoreConstants.AlertNotifications.AlertTypes.TROUBLE, notificationKey, AppearTime: 5);
}
