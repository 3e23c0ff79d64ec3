using Engine.Reactive;

namespace Engine.Widgets;

/// <summary>A key under which code anywhere finds the live state of a widget.</summary>
public sealed class GlobalKey<TState> : Key where TState : State
{
    readonly List<TState> live = [];
    readonly Signal changed = new();

    /// <summary>The state that carries the key now, or nothing. When several do, the newest is the one in front.</summary>
    public TState? CurrentState
    {
        get
        {
            changed.Track();
            return live.Count > 0 ? live[^1] : null;
        }
    }

    /// <inheritdoc/>
    public override string ToString() => $"key of {typeof(TState).Name}";

    internal override void Add(State state)
    {
        live.Add((TState)state);
        changed.Invalidate();
    }

    internal override void Remove(State state)
    {
        live.Remove((TState)state);
        changed.Invalidate();
    }
}
