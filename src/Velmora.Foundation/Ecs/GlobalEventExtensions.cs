using Engine.Ecs;
using Engine.Reactive;

namespace Velmora;

/// <summary>Subscriptions to the world's events that end with a lifetime. On an ended lifetime they do nothing.</summary>
public static class GlobalEventExtensions
{
    /// <summary>Hears all events of a frame at once.</summary>
    public static void Subscribe<T>(this EventChannel<T> evt, Lifetime lifetime, Action<ReadOnlySpan<T>> callback) where T : struct
    {
        if (!lifetime.IsDisposed)
            lifetime.Register(evt.Subscribe(callback));
    }

    /// <summary>Hears every event.</summary>
    public static void SubscribeEach<T>(this EventChannel<T> evt, Lifetime lifetime, Action<T> callback) where T : struct =>
        evt.SubscribeEach(lifetime, static _ => true, callback);

    /// <summary>Hears every event that the filter lets through.</summary>
    public static void SubscribeEach<T>(this EventChannel<T> evt, Lifetime lifetime, Predicate<T> filter, Action<T> callback) where T : struct =>
        evt.Subscribe(lifetime, events =>
        {
            foreach (var data in events)
                if (filter(data))
                    callback(data);
        });
}
