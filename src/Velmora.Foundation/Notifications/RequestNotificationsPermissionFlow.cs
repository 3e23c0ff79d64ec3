using Engine.Tasks;
using Velmora.Analytics;

namespace Velmora.Notifications;

/// <summary>Nothing in this game uses it. Asks the player whether they want notifications, where the system leaves that question to the game.</summary>
public readonly record struct RequestNotificationsPermissionFlow : IFlow;

[SkipInstallWithoutDependency(typeof(IGameNotificationsPlatformFactory))]
sealed class RequestNotificationsPermissionFlowRunner(IAnalytics analytics, IGameNotificationsPlatformFactory platform) : IFlowRunner<RequestNotificationsPermissionFlow>
{
    const double MostSecondsToAnswer = 60;

    public async Task Execute(FlowContext context, RequestNotificationsPermissionFlow flow)
    {
        if (platform.RequestPermission() is not { } request)
            return;
        await Wait.Until(() => request.State != NotificationPermission.RequestPending, MostSecondsToAnswer);
        analytics.Send("push_notifications_status_android", new AnalyticsArg("status", request.State.ToString()));
    }
}
