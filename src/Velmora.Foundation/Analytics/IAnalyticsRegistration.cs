namespace Velmora.Analytics;

/// <summary>Takes everything that hears of events or adds to them.</summary>
public interface IAnalyticsRegistration
{
    /// <summary>Adds an adapter that hears of every event from now on.</summary>
    void RegisterAdapter(IAnalyticsAdapter adapter);

    /// <summary>Adds a detail that every event gets from now on, computed anew for each.</summary>
    void RegisterGlobalArgument(Func<AnalyticsArg> argBuilder);
}
