using System.Collections;
using Engine.Reactive;
using Engine.Widgets;

namespace Velmora;

/// <summary>What the interface shows of the world: health bars, pointers, damage numbers. Systems add and remove the data of such things, screens lay out a widget for each.</summary>
public sealed class UiDynamicContext
{
    readonly Dictionary<Type, object> published = [];

    /// <summary>Adds a thing to the list of its type.</summary>
    public void Add<T>(T value) where T : class, IUiDynamicData
    {
        var things = Published<T>();
        if (things.IndexOf(value) >= 0)
            throw new InvalidOperationException("Item already added");
        things.Items.Add(new Thing<T>(value));
        things.Invalidate();
    }

    /// <summary>Takes a thing off the list of its type, if it is there.</summary>
    public void Remove<T>(T value) where T : class, IUiDynamicData
    {
        var things = Published<T>();
        if (things.IndexOf(value) is not (>= 0 and var index))
            return;
        things.Items.RemoveAt(index);
        things.Invalidate();
    }

    /// <summary>A widget for each thing of a type, in the order in which they were added. A widget that lays the list out follows it.</summary>
    public IEnumerable<Widget> Get<T>(Func<T, Widget> convert) where T : class, IUiDynamicData => new UiDynamicCollection<T>(Published<T>(), convert);

    ThingList<T> Published<T>() where T : class
    {
        if (!published.TryGetValue(typeof(T), out var things))
            published[typeof(T)] = things = new ThingList<T>();
        return (ThingList<T>)things;
    }

    // Systems use their data objects again, so each time that one is added it is another thing, with a widget state of its own.
    sealed class Thing<T>(T data)
    {
        public T Data => data;
    }

    sealed class ThingList<T> : Signal where T : class
    {
        public List<Thing<T>> Items { get; } = [];

        public int IndexOf(T data)
        {
            for (var i = 0; i < Items.Count; i++)
                if (Items[i].Data == data)
                    return i;
            return -1;
        }
    }

    // Widgets are made when a screen asks, never while the world adds something. A screen that is gone asks no more.
    sealed class UiDynamicCollection<TData>(ThingList<TData> things, Func<TData, Widget> convert) : IEnumerable<Widget> where TData : class
    {
        OrderedDictionary<Thing<TData>, Widget> mapping = [];

        public IEnumerator<Widget> GetEnumerator()
        {
            things.Track();
            var next = new OrderedDictionary<Thing<TData>, Widget>(things.Items.Count);
            foreach (var thing in things.Items)
                next.Add(thing, mapping.TryGetValue(thing, out var widget) ? widget : Convert(thing));
            mapping = next;
            return mapping.Values.GetEnumerator();
        }

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

        Widget Convert(Thing<TData> thing)
        {
            var widget = convert(thing.Data);
            widget.Key ??= Key.Of(thing);
            return widget;
        }
    }
}
