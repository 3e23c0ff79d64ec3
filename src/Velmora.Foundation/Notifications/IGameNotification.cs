namespace Velmora.Notifications;

/// One notification, however the platform keeps it. An empty text is none.
interface IGameNotification
{
    int? Id { get; set; }

    string Title { get; set; }

    string Body { get; set; }

    string Subtitle { get; set; }

    /// What the game gets back when it is opened with this notification.
    string Data { get; set; }

    /// The channel on which it comes.
    string Group { get; set; }

    /// The number on the game's icon.
    int? BadgeNumber { get; set; }

    /// Whether it goes when the player taps it.
    bool ShouldAutoCancel { get; set; }

    /// In the time of this place. Without one it comes at once.
    DateTime? DeliveryTime { get; set; }

    /// Whether the system has it.
    bool Scheduled { get; }

    string SmallIcon { get; set; }

    string LargeIcon { get; set; }
}
