namespace Game.ECS.Events;

/// <summary>The note with this key is no longer true. If it is on the screen, it goes, and so do those that wait.</summary>
public readonly record struct AlertNotificationHideRequestedEvent(string NotificationKey);
