using Engine.Assets;
using Engine.ViewBinding;

namespace Engine.Widgets;

/// <summary>Makes views, and keeps some of those that are no longer seen for the next time.</summary>
public sealed class ViewStock
{
    const int MostKept = 32;

    readonly Dictionary<WidgetViewReference, Stack<IView>> kept = [];

    // Finds the view file at an address.
    internal Func<string, ViewAsset> LoadFile { get; set; } = static address =>
        throw new InvalidOperationException($"View '{address}' can't be loaded, because the widget application was given no assets");

    /// <summary>Has so many views of a kind ready, for a time when none should have to be made. Each goes through the given step first.</summary>
    public void Prepare(WidgetViewReference reference, int count, Action<IView> warmUp)
    {
        var views = new IView[count];
        for (var i = 0; i < count; i++)
            warmUp(views[i] = Take(reference)!);
        foreach (var view in views)
            Return(reference, view);
    }

    // How large a view is when its state doesn't say.
    internal WidgetSize SizeOf(WidgetViewReference reference)
    {
        if (reference.Create != null || reference == WidgetViewReference.None)
            return WidgetSize.Free;
        try
        {
            var (width, height) = LoadFile(reference.Address).Size;
            return WidgetSize.Of(width, height);
        }
        catch
        {
            return WidgetSize.Free; // the panel that wants to show the view reports the fault
        }
    }

    internal IView? Take(WidgetViewReference reference)
    {
        if (reference == WidgetViewReference.None)
            return null;
        if (kept.TryGetValue(reference, out var views) && views.TryPop(out var view))
            return view;
        if (reference.Create != null)
            return reference.Create();
        return LoadFile(reference.Address).Create().Get<IView>()
            ?? throw new ContentException($"View '{reference.Address}' can't show a widget: its class is no {nameof(IView)}");
    }

    internal void Return(WidgetViewReference reference, IView view)
    {
        view.ResetSource();
        view.Element.Remove();
        if (!kept.TryGetValue(reference, out var views))
            kept[reference] = views = [];
        if (views.Count == MostKept)
        {
            view.Element.Destroy();
            return;
        }
        view.Element.Renew();
        views.Push(view);
    }

    internal void Clear()
    {
        foreach (var views in kept.Values)
            foreach (var view in views)
                view.Element.Destroy();
        kept.Clear();
    }
}
