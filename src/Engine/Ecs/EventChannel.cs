using System.Runtime.InteropServices;
using Engine.Hosting;

namespace Engine.Ecs;

/// <summary>Events of one type. Everyone can read them during the whole next update of the world; then they are gone.</summary>
public sealed class EventChannel<T> : EventChannel where T : struct
{
    // As many as a busy frame has of one kind, so that the lists don't grow in the middle of play.
    const int UsualEvents = 64;

    List<T> current = new(UsualEvents);
    List<T> next = new(UsualEvents);
    Subscription[] subscriptions = [];

    internal EventChannel() { }

    /// <summary>What happened since the last update began, in order.</summary>
    public ReadOnlySpan<T> Current => CollectionsMarshal.AsSpan(current);

    /// <summary>Tells everyone of an event at the next update of the world.</summary>
    public void NextFrame(in T data) => next.Add(data);

    /// <summary>Calls back at the start of every update that has events, with all of them, until the result is disposed.</summary>
    public IDisposable Subscribe(Action<ReadOnlySpan<T>> callback)
    {
        var subscription = new Subscription(this, callback);
        subscriptions = [.. subscriptions, subscription];
        return subscription;
    }

    internal override bool Advance()
    {
        current.Clear();
        (current, next) = (next, current);
        return current.Count > 0 && subscriptions.Length > 0;
    }

    internal override void Deliver()
    {
        foreach (var subscription in subscriptions)
        {
            try
            {
                subscription.Callback?.Invoke(Current);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"A subscriber of {typeof(T).Name} failed");
            }
        }
    }

    sealed class Subscription(EventChannel<T> channel, Action<ReadOnlySpan<T>> callback) : IDisposable
    {
        public Action<ReadOnlySpan<T>>? Callback { get; private set; } = callback;

        public void Dispose()
        {
            Callback = null; // a delivery may be under way
            channel.subscriptions = [.. channel.subscriptions.Where(other => other != this)];
        }
    }
}

/// <summary>What the world needs of an event channel whatever its type.</summary>
public abstract class EventChannel
{
    /// <summary>Makes the events readable that were published since the last update. Returns whether someone waits to be called.</summary>
    internal abstract bool Advance();

    internal abstract void Deliver();
}
