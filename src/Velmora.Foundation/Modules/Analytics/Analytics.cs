/*
 * Queues analytics events from whichever thread sends them and delivers them later in batches.
 * Send checks an event and adds it to a list under a lock; SendPendingEvents, posted to the main
 * thread or called by Flush, takes the whole list, adds the global arguments and passes each event
 * to the adapters. Adapters and argument builders apply from the next delivery on, even to events
 * already queued.
 */
using Engine.Hosting;
using Velmora.Analytics;

namespace Velmora.Modules.Analytics;

/// <summary>Collects events from all threads and hands them to every adapter on the main thread.</summary>
sealed class Analytics : IAnalytics, IAnalyticsRegistration
{
    /// <summary>
    /// Captured during construction, so the object must be created on the main thread.
    /// </summary>
    readonly SynchronizationContext mainThread = SynchronizationContext.Current!;
    readonly List<IAnalyticsAdapter> adapters = [];
    readonly List<Func<AnalyticsArg>> globalArgBuilders = [];
    readonly Lock gate = new();
    List<BakedAnalyticsEvent> pendingEvents = [];

    public void Send(IAnalyticsEvent evt)
    {
        ArgumentNullException.ThrowIfNull(evt);
        var baked = new BakedAnalyticsEvent(evt.Name, evt.Args ?? throw new ArgumentException("BakedAnalyticsEvent.Args is null"), evt);
        if (string.IsNullOrEmpty(baked.Name))
        {
            Log.Error("BakedAnalyticsEvent.Name is null or empty");
            return;
        }

        lock (gate)
        {
            pendingEvents.Add(baked);
            // Only the event that makes the list non-empty posts a delivery: three quick sends
            // cost one post.
            if (pendingEvents.Count == 1)
                mainThread.Post(static hub => ((Analytics)hub!).SendPendingEvents(), this);
        }
    }

    public void Send(string name, params AnalyticsArg[] args) => Send(new AnalyticsUntypedEvent(name, new AnalyticsArgCollection(args)));

    public void Flush()
    {
        // Delivers on the calling thread; the delivery already posted then finds an empty list and
        // does nothing.
        SendPendingEvents();
        foreach (var adapter in adapters)
            adapter.Flush();
    }

    public void RegisterAdapter(IAnalyticsAdapter adapter)
    {
        ArgumentNullException.ThrowIfNull(adapter);
        adapters.Add(adapter);
    }

    public void RegisterGlobalArgument(Func<AnalyticsArg> argBuilder)
    {
        ArgumentNullException.ThrowIfNull(argBuilder);
        globalArgBuilders.Add(argBuilder);
    }

    void SendPendingEvents()
    {
        List<BakedAnalyticsEvent> events;
        lock (gate)
        {
            // Swapping the list lets adapters run outside the lock, and an event sent by an
            // adapter joins the next batch instead of changing the list being walked.
            events = pendingEvents;
            pendingEvents = [];
        }
        foreach (var evt in events)
        {
            // Runs once per event, before the first adapter, so all adapters see the same
            // arguments.
            InjectGlobalArguments(evt);
            foreach (var adapter in adapters)
                Guard(evt, () => adapter.Send(evt));
        }
    }

    void InjectGlobalArguments(BakedAnalyticsEvent evt)
    {
        foreach (var build in globalArgBuilders)
            Guard(evt, () => evt.Args.Add(build()));
    }

    // A report must never disturb the game, nor one service the others.
    static void Guard(BakedAnalyticsEvent evt, Action step)
    {
        // A failing builder costs only its own argument, a failing adapter only its own delivery.
        try
        {
            step();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The event '{evt.Name}' was not reported in full");
        }
    }
}
