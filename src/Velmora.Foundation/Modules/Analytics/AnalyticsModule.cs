/*
 * Creates a single Analytics object and registers it under both interfaces, so an adapter added
 * through IAnalyticsRegistration joins the very object that other modules reach through
 * IAnalytics.
 */
using Velmora.Analytics;
using Velmora.Install;

namespace Velmora.Modules.Analytics;

/// <summary>Provides the reports of what happens in the game.</summary>
public sealed class AnalyticsModule : IScriptableModule
{
    /// <inheritdoc/>
    public string Name => "Analytics";

    /// <inheritdoc/>
    public void Setup(ModuleSetup module)
    {
        module.Provides<IAnalytics>();
        module.Provides<IAnalyticsRegistration>();
    }

    /// <inheritdoc/>
    public Task Install(Resolver resolver)
    {
        var analytics = new Analytics();
        resolver.Register<IAnalytics>().To(analytics);
        resolver.Register<IAnalyticsRegistration>().To(analytics);
        return Task.CompletedTask;
    }
}
