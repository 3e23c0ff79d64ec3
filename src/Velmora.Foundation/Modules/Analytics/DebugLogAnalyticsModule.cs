using Velmora.Analytics;
using Velmora.Analytics.DebugLog;
using Velmora.Install;

namespace Velmora.Modules.Analytics;

/// <summary>Shows every reported event in the log.</summary>
public sealed class DebugLogAnalyticsModule : IScriptableModule
{
    /// <inheritdoc/>
    public string Name => "Debug Log Analytics";

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public async Task Install(Resolver resolver) =>
        (await resolver.Get<IAnalyticsRegistration>()).RegisterAdapter(new DebugLogAnalyticsAdapter());
}
