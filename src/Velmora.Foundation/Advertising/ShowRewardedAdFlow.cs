/*
 * Shows a rewarded advertisement and turns its outcome into a bool, which is true only if it was
 * completed or a game property skips it. Execute reports the start, awaits the private Show,
 * reports the end, and then sends an event and raises a counter that fit the outcome. Show turns
 * exceptions into a result, so a failure in the advertising service takes the same path as a
 * missing advertisement.
 */
using Engine.Hosting;
using Velmora.Analytics;
using Velmora.GameProperties;

namespace Velmora.Advertising;

/// <summary>Shows an advertisement. The answer is whether the player has earned the reward.</summary>
public readonly record struct ShowRewardedAdFlow(string Placement) : IFlow<bool>;

[SkipInstallWithoutDependency(typeof(IAdvertising))]
sealed class ShowRewardedAdFlowRunner(IAdvertising advertising, IAnalytics analytics, GamePropertiesModel gameProperties) : IFlowRunner<ShowRewardedAdFlow, bool>
{
    public async Task<bool> Execute(FlowContext context, ShowRewardedAdFlow flow)
    {
        // With this property set nothing is shown and no analytics event is sent, yet the success
        // counter rises and the reward is given.
        if (gameProperties.Get(AdGameProperties.AdNoRewarded))
        {
            Count(context, AdGameProperties.AdRewardedSucceed);
            return true;
        }
        analytics.Send(new RewardedStartAnalyticsEvent(flow.Placement));
        var result = await Show(flow.Placement);
        // Sent before the outcome is looked at, so a watched advertisement reads rewarded_start,
        // rewarded_end, rewarded_complete.
        analytics.Send(new RewardedEndAnalyticsEvent(flow.Placement));
        switch (result)
        {
            case AdResult.AdCompleted(var adNetwork, var adUnitId):
                analytics.Send(new RewardedCompleteAnalyticsEvent(flow.Placement, adNetwork, adUnitId));
                Count(context, AdGameProperties.AdRewardedSucceed);
                return true;
            case AdResult.AdCanceled(var adNetwork):
                analytics.Send(new RewardedSkipAnalyticsEvent(flow.Placement, adNetwork));
                Count(context, AdGameProperties.AdRewardedCanceled);
                return false;
            case AdResult.AdNotAvailable(var message):
                analytics.Send(new RewardedFailAnalyticsEvent(flow.Placement, message));
                Count(context, AdGameProperties.AdRewardedFailed);
                return false;
            default:
                return false;
        }
    }

    // Whoever plays must not suffer from a broken advertisement.
    async Task<AdResult> Show(string placement)
    {
        try
        {
            return await advertising.ShowRewarded(placement);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The advertisement for '{placement}' failed");
            // This text becomes the error of rewarded_fail, and the failed counter rises rather
            // than the canceled one. The details of the exception are only in the log.
            return AdResult.NotAvailable("error");
        }
    }

    static void Count(FlowContext context, IntGamePropertyName counter) => context.Execute(new IncrementGamePropertyIntCommand(counter, 1));
}
