using Velmora.Install;

namespace Velmora.Notifications;

/// <summary>Nothing in this game uses it. For iPhones, whose notifications no build has yet.</summary>
public sealed class GameNotificationsIOSPlatformModule() : MissingSdkModule("support for notifications on iPhones");
