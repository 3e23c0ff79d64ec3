using Engine.Tasks;
using Velmora.Analytics;

namespace Velmora.Notifications;

/// <summary>Asks the player whether he wants notifications, where the system leaves that question to the game.</summary>
public readonly record struct RequestNotificationsPermissionFlow : IFlow;

[SkipInstallWithoutDependency(typeof(Sdks))]
sealed class RequestNotificationsPermissionFlowRunner(IAnalytics analytics, Sdks sdks) : IFlowRunner<RequestNotificationsPermissionFlow>
{
    public async Task Execute(FlowContext context, RequestNotificationsPermissionFlow flow)
    {
        if (sdks.Device != DeviceKind.Android)
            return;
        var request = sdks.Notifications.RequestPermission();
        await Wait.Until(() => request.State != NotificationPermission.RequestPending);
        analytics.Send("push_notifications_status_android", new AnalyticsArg("status", request.State.ToString()));
    }
}
