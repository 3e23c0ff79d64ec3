/*
 * Gives a device notification the shape of IGameNotification. Texts, data, icons, colour, badge
 * and time go straight to the wrapped object, so a change here changes what will be sent. The id,
 * the channel and the scheduled flag live only in this wrapper, and the platform passes the id and
 * channel beside the wrapped object when it sends it.
 */
using Engine.Drawing;

namespace Velmora.Notifications;

sealed class AndroidGameNotification(DeviceNotification internalNotification) : IGameNotification
{
    const int NoNumber = -1;

    /// <summary>The notification as the system knows it.</summary>
    public DeviceNotification InternalNotification => internalNotification;

    public int? Id { get; set; }

    public string DeliveredChannel { get; set; } = "";

    public bool Scheduled { get; set; }

    public string Title { get => internalNotification.Title; set => internalNotification.Title = value; }

    public string Body { get => internalNotification.Text; set => internalNotification.Text = value; }

    /// <summary>The system has no second line.</summary>
    public string Subtitle { get => ""; set { } }

    public string Data { get => internalNotification.IntentData; set => internalNotification.IntentData = value; }

    /// <summary>
    /// The group and the channel are one value here, so setting the group chooses the channel for
    /// sending.
    /// </summary>
    public string Group { get => DeliveredChannel; set => DeliveredChannel = value; }

    /// <summary>
    /// Null is stored as -1 and -1 is read back as null, while 0 remains a number.
    /// </summary>
    public int? BadgeNumber
    {
        get => internalNotification.Number == NoNumber ? null : internalNotification.Number;
        set => internalNotification.Number = value ?? NoNumber;
    }

    public bool ShouldAutoCancel { get => internalNotification.ShouldAutoCancel; set => internalNotification.ShouldAutoCancel = value; }

    public DateTime? DeliveryTime { get => internalNotification.FireTime; set => internalNotification.FireTime = value; }

    public string SmallIcon { get => internalNotification.SmallIcon; set => internalNotification.SmallIcon = value; }

    public string LargeIcon { get => internalNotification.LargeIcon; set => internalNotification.LargeIcon = value; }

    public Colour? Color { get => internalNotification.Color; set => internalNotification.Color = value; }
}
