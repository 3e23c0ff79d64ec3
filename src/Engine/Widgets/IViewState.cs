namespace Engine.Widgets;

/// <summary>A state that a view shows.</summary>
public interface IViewState : IState
{
    /// <summary>The view that shows it. It can change.</summary>
    WidgetViewReference View { get; }

    /// <summary>Where the state stands in the tree.</summary>
    BuildContext Context { get; }

    /// <summary>Hears that a view began to show the state.</summary>
    void Mounted(IView view);

    /// <summary>Hears that a view no longer shows the state.</summary>
    void Unmounted(IView view);
}
