/*
 * Keeps the pending notifications in one binary file of the data folder: a version byte, a count,
 * then the fields of each notification. The fields carry no names, so Write and Read must go
 * through the same ones in the same order, as must WriteNumber and ReadNumber. Serialize builds
 * the bytes in memory and replaces the file with them in one call. Deserialize fills notifications
 * that the given platform creates.
 */
using Engine.Hosting;

namespace Velmora.Notifications;

/// <summary>Remembers what the system was given, because it is taken back when the player returns.</summary>
interface IPendingNotificationsSerializer
{
    void Serialize(IReadOnlyList<PendingNotification> notifications);

    IReadOnlyList<IGameNotification> Deserialize(IGameNotificationsPlatform platform);
}

sealed class DefaultSerializer(DataFolder folder, string filename) : IPendingNotificationsSerializer
{
    const byte Version = 1;

    // Hundreds of notifications. A file that claims more is not ours.
    const int MostBytes = 64 * 1024;

    public void Serialize(IReadOnlyList<PendingNotification> notifications)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(Version);
        writer.Write(notifications.Count);
        foreach (var pending in notifications)
            Write(writer, pending.Notification);
        try
        {
            // BinaryWriter passes its bytes straight to the memory stream, so ToArray has them all
            // without a flush.
            folder.Replace(filename, bytes.ToArray());
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Nobody misses a reminder.
        }
    }

    /// <summary>Reads up to the first damage.</summary>
    public IReadOnlyList<IGameNotification> Deserialize(IGameNotificationsPlatform platform)
    {
        var notifications = new List<IGameNotification>();
        var file = new FileInfo(folder.File(filename));
        // A missing or oversized file gives an empty list, just like one with no notifications.
        // Exactly 65536 bytes are still accepted.
        if (!file.Exists || file.Length > MostBytes)
            return notifications;
        try
        {
            using var reader = new BinaryReader(file.OpenRead());
            reader.ReadByte(); // there is only one version yet
            // The count only limits the loop. If it says 5 and the file ends within the fourth
            // record, the reader throws an EndOfStreamException, which is an IOException, and the
            // three whole ones are returned. Zero or less reads none.
            for (var left = reader.ReadInt32(); left > 0; left--)
                notifications.Add(Read(reader, platform.CreateNotification()));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException or ArgumentException)
        {
            Log.Warning($"The scheduled notifications can't be read: {exception.Message}");
        }
        return notifications;
    }

    /// <summary>
    /// The texts must not be null, because BinaryWriter throws on a null string and Serialize calls
    /// this outside its try.
    /// </summary>
    static void Write(BinaryWriter writer, IGameNotification notification)
    {
        WriteNumber(writer, notification.Id);
        writer.Write(notification.Title);
        writer.Write(notification.Body);
        writer.Write(notification.Subtitle);
        writer.Write(notification.Group);
        writer.Write(notification.ShouldAutoCancel);
        writer.Write(notification.Data);
        WriteNumber(writer, notification.BadgeNumber);
        // A delivery time must be set. Only its ticks are written, not its kind, and Read takes
        // them as local time, so it has to be local here.
        writer.Write(notification.DeliveryTime!.Value.Ticks);
        writer.Write(notification.SmallIcon);
        writer.Write(notification.LargeIcon);
    }

    static IGameNotification Read(BinaryReader reader, IGameNotification notification)
    {
        notification.Id = ReadNumber(reader);
        notification.Title = reader.ReadString();
        notification.Body = reader.ReadString();
        notification.Subtitle = reader.ReadString();
        notification.Group = reader.ReadString();
        notification.ShouldAutoCancel = reader.ReadBoolean();
        notification.Data = reader.ReadString();
        notification.BadgeNumber = ReadNumber(reader);
        // Ticks outside the calendar throw an ArgumentOutOfRangeException, which Deserialize
        // catches as an ArgumentException.
        notification.DeliveryTime = new DateTime(reader.ReadInt64(), DateTimeKind.Local);
        notification.SmallIcon = reader.ReadString();
        notification.LargeIcon = reader.ReadString();
        return notification;
    }

    /// <summary>
    /// A flag comes first, and the number follows only if there is one: 7 takes five bytes, null
    /// takes one.
    /// </summary>
    static void WriteNumber(BinaryWriter writer, int? number)
    {
        writer.Write(number.HasValue);
        if (number is { } value)
            writer.Write(value);
    }

    static int? ReadNumber(BinaryReader reader) => reader.ReadBoolean() ? reader.ReadInt32() : null;
}
