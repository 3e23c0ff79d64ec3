/*
 * Sends a flow's deeplink to analytics as the "url" argument of one event; a null or empty link
 * sends nothing.
 */
using Velmora.Analytics;

namespace Game.UI.Flows.App;

sealed class AppDeeplinkFlowRunner(IAnalytics analytics) : IFlowRunner<AppDeeplinkFlow>
{
    public Task Execute(FlowContext context, AppDeeplinkFlow flow)
    {
        if (!string.IsNullOrEmpty(flow.Deeplink))
            analytics.Send("deeplink", new AnalyticsArg("url", flow.Deeplink));
        return Task.CompletedTask;
    }
}
