using Engine.Reactive;

namespace Velmora;

/// <summary>Actions that belong together: one now, the other when a lifetime ends.</summary>
public static class LifetimeExtensions
{
    /// <summary>Runs the opening now and the closing when the lifetime ends. On an ended lifetime neither runs.</summary>
    public static void Bracket(this Lifetime lifetime, Action opening, Action closing)
    {
        ArgumentNullException.ThrowIfNull(opening);
        ArgumentNullException.ThrowIfNull(closing);
        if (lifetime.IsDisposed)
            return;
        lifetime.Register(closing);
        opening();
    }

    /// <summary>Runs the opening now and the closing when the lifetime ends, both with the same value. On an ended lifetime neither runs.</summary>
    public static void Bracket<TState>(this Lifetime lifetime, Action<TState> opening, Action<TState> closing, TState state)
    {
        ArgumentNullException.ThrowIfNull(opening);
        ArgumentNullException.ThrowIfNull(closing);
        lifetime.Bracket(() => opening(state), () => closing(state));
    }

    /// <summary>Adds a handler to an ordinary event now and takes it off when the lifetime ends.</summary>
    public static void RegisterToEvent<THandler>(this Lifetime lifetime, Action<THandler> subscribe, Action<THandler> unsubscribe, THandler arg) =>
        lifetime.Bracket(subscribe, unsubscribe, arg);
}
