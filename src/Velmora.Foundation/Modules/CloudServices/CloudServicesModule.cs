/*
 * Starts the cloud SDK in a background task that PreInstall creates and Install does not await.
 * ReportFailure watches that task and turns its final exception into an analytics event.
 * PreInstall has to come first, or Install watches a task that is already complete and reports
 * nothing.
 */
using Engine.Tasks;
using Velmora.Analytics;
using Velmora.Diagnostics;
using Velmora.Install;
using Velmora.Utilities;

namespace Velmora.Modules.CloudServices;

/// <summary>Makes the cloud services ready while the game starts. It never waits for them.</summary>
public sealed class CloudServicesModule(ICloudSdk sdk) : ScriptableModule, IScriptableModuleWithPriority
{
    const string DEBUG_TIMER_CATEGORY = "cloud_services";
    const double SecondsBeforeStart = 0.2;
    const int MaxTries = 3;

    Task processTask = Task.CompletedTask;

    /// <inheritdoc/>
    public int Priority => ScriptableModulePriority.Late;

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public override void PreInstall() => processTask = RunInBackground();

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver) => ReportFailure(await resolver.Get<IAnalytics>()).Forget();

    /// <summary>
    /// An exception thrown before analytics is available stays in processTask until this awaits it.
    /// A task that ends well sends nothing.
    /// </summary>
    async Task ReportFailure(IAnalytics analytics)
    {
        try
        {
            await processTask;
        }
        catch (Exception exception)
        {
            // The arguments are nested: status "exception" contains the type, and the type
            // contains the message.
            var type = new AnalyticsArg("type", exception.GetType().Name) { new AnalyticsArg("message", exception.Message) };
            analytics.Send("cloud_remote_config", new AnalyticsArg("status", "exception") { type });
        }
    }

    async Task RunInBackground()
    {
        await Wait.Seconds(SecondsBeforeStart);
        await WithRetry(InitializeCloudServicesAsync, MaxTries, retryDelay: 1);
    }

    async Task InitializeCloudServicesAsync()
    {
        // Without a connection this returns normally, which WithRetry takes for success: there is
        // no further try and no failure event. Only exceptions lead to a retry.
        using (DebugTimer.Create(DEBUG_TIMER_CATEGORY, "check_internet"))
            if (!await InternetUtils.CheckForInternetConnectionAsync(sdk))
                return;
        using (DebugTimer.Create(DEBUG_TIMER_CATEGORY, "initialize"))
            await sdk.Initialize();
    }

    static async Task WithRetry(Func<Task> call, int maxTries, double retryDelay)
    {
        // With maxTries 3, failures of the first and second call are each followed by a wait. At
        // the third the filter is false, so the exception leaves the loop and ends up in
        // processTask.
        for (var tries = 1; ; tries++)
            try
            {
                await call();
                return;
            }
            catch when (tries < maxTries)
            {
                await Wait.Seconds(retryDelay);
            }
    }
}
