namespace Velmora.Notifications;

/// <summary>One notification, however the platform keeps it. An empty text is none.</summary>
interface IGameNotification
{
    int? Id { get; set; }

    string Title { get; set; }

    string Body { get; set; }

    string Subtitle { get; set; }

    /// <summary>What the game gets back when it is opened with this notification.</summary>
    string Data { get; set; }

    /// <summary>The channel on which it comes.</summary>
    string Group { get; set; }

    /// <summary>The number on the game's icon.</summary>
    int? BadgeNumber { get; set; }

    /// <summary>Whether it goes when the player taps it.</summary>
    bool ShouldAutoCancel { get; set; }

    /// <summary>In the time of this place. Without one it comes at once.</summary>
    DateTime? DeliveryTime { get; set; }

    /// <summary>Whether the system has it.</summary>
    bool Scheduled { get; }

    string SmallIcon { get; set; }

    string LargeIcon { get; set; }
}
