using Engine.Hosting;
using Engine.Reactive;
using Engine.Widgets.Layout;

namespace Engine.Widgets;

/// <summary>A place for a list of children. States stay with their widgets by type and key, whatever their order becomes.</summary>
public sealed class ChildStates
{
    readonly State parent;
    readonly Func<IEnumerable<Widget>> build;
    readonly Computed<IReadOnlyList<State>> current;
    List<State> states = [];

    internal ChildStates(State parent, Func<IEnumerable<Widget>> build)
    {
        this.parent = parent;
        this.build = build;
        current = new Computed<IReadOnlyList<State>>(parent.StateLifetime, Rebuild);
    }

    /// <summary>The children's states now, in the order of their widgets.</summary>
    public IReadOnlyList<State> Current => current.Value;

    IReadOnlyList<State> Rebuild()
    {
        Widget[] widgets = [.. build()];
        var left = states.ToArray<State?>();
        var next = new List<State>(widgets.Length);
        foreach (var widget in widgets)
            next.Add(TakeOver(left, widget) ?? Create(widget));
        foreach (var state in left)
            if (state != null)
                parent.Context.App.Drop(state);
        if (!next.SequenceEqual(states))
            states = next;
        return states;
    }

    static State? TakeOver(State?[] left, Widget widget)
    {
        for (var i = 0; i < left.Length; i++)
            if (left[i] is { } state && state.CanTake(widget))
            {
                left[i] = null;
                state.Take(widget);
                return state;
            }
        return null;
    }

    // One broken child must not take its siblings along. The next build tries it again.
    State Create(Widget widget)
    {
        try
        {
            return State.Create(widget, parent.Context);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The place of {widget.GetType().Name} in its list stays empty");
            return State.Create(new Empty(), parent.Context);
        }
    }
}
