using Engine.Reactive;
using Engine.Widgets;
using Engine.Widgets.Layout;

namespace Velmora;

/// <summary>What the interface shows of the world: health bars, pointers, damage numbers.</summary>
/// <remarks>
/// Systems add and remove the data of such things, screens show a widget for each. Systems use their data objects again and again.
/// Each keeps its widget and state while it is away, so coming and going allocates nothing.
/// </remarks>
public sealed class UiDynamicContext
{
    readonly Dictionary<Type, object> published = [];

    /// <summary>Has screens get ready for a thing that is added later.</summary>
    public void Reserve<T>(T value) where T : class, IUiDynamicData => Published<T>().TurnOf(value);

    /// <summary>Shows a thing. Its view begins anew, even if it was removed only in this frame.</summary>
    public void Add<T>(T value) where T : class, IUiDynamicData
    {
        using var _ = Untracked.Scope();
        var things = Published<T>();
        var turn = things.TurnOf(value);
        if (turn.Value != RecyclingStack.Resting)
            throw new InvalidOperationException("Item already added");
        turn.Value = ++things.Turns;
    }

    /// <summary>Stops showing a thing, if it is shown.</summary>
    public void Remove<T>(T value) where T : class, IUiDynamicData
    {
        if (Published<T>().Items.TryGetValue(value, out var turn))
            turn.Value = RecyclingStack.Resting;
    }

    /// <summary>Forgets all things of a type, shown or not. Their widgets end.</summary>
    public void Clear<T>() where T : class, IUiDynamicData
    {
        var things = Published<T>();
        things.Items.Clear();
        things.Invalidate();
    }

    /// <summary>A layer that shows a widget for each thing of a type, the newest foremost. Nothing of it is kept here, so it ends with its screen.</summary>
    public Widget Get<T>(Func<T, Widget> convert) where T : class, IUiDynamicData
    {
        var things = Published<T>();
        return new RecyclingStack(things.Widgets(convert), place => things.Items.GetAt(place).Value.Value);
    }

    /// <summary>A widget for each thing of a type that is shown now, the newest last. What builds itself from them follows those that come and go.</summary>
    /// <remarks>This is for a few things that stay a while: each gets a new state whenever it comes.</remarks>
    public IEnumerable<Widget> GetShown<T>(Func<T, Widget> convert) where T : class, IUiDynamicData
    {
        var things = Published<T>();
        return things.Widgets(convert).Zip(things.Items.Values)
            .Where(static item => item.Second.Value != RecyclingStack.Resting)
            .OrderBy(static item => item.Second.Value)
            .Select(static item => item.First);
    }

    Things<T> Published<T>() where T : class
    {
        if (!published.TryGetValue(typeof(T), out var things))
            published[typeof(T)] = things = new Things<T>();
        return (Things<T>)things;
    }

    sealed class Things<T> : Signal where T : class
    {
        public OrderedDictionary<T, Atom<int>> Items { get; } = new(ReferenceEqualityComparer.Instance);

        public int Turns { get; set; }

        public Atom<int> TurnOf(T data)
        {
            if (Items.TryGetValue(data, out var turn))
                return turn;
            Invalidate();
            return Items[data] = new Atom<int>(RecyclingStack.Resting);
        }

        // Widgets are made when a screen asks, never while the world adds something.
        public IEnumerable<Widget> Widgets(Func<T, Widget> convert)
        {
            Track();
            foreach (var data in Items.Keys)
            {
                var widget = convert(data);
                widget.Key = Key.Of(data);
                yield return widget;
            }
        }
    }
}
