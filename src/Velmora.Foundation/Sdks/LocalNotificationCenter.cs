namespace Velmora;

sealed class LocalNotificationCenter : INotificationCenter
{
    public event Action<DeliveredNotification>? Received { add { } remove { } }

    public DeliveredNotification? LastOpened => null;

    public void RegisterChannel(DeviceNotificationChannel channel) { }

    public int Send(DeviceNotification notification, string channel, int? id = null) => id ?? 0;

    public void CancelScheduled(int? id = null) { }

    public void CancelDisplayed(int? id = null) { }

    public INotificationPermissionRequest RequestPermission() => throw new NotSupportedException();
}
