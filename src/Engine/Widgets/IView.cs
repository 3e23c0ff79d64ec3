using Engine.Canvas;

namespace Engine.Widgets;

/// <summary>Shows a state on the canvas.</summary>
public interface IView
{
    /// <summary>The element that holds the whole view.</summary>
    Element Element { get; }

    /// <summary>Whether the view's element no longer exists.</summary>
    bool IsDestroyed { get; }

    /// <summary>Shows a state, or brings the view up to date if it shows it already. The running computation hears when there is something new to show; with a link it also runs again when the view turned to another state.</summary>
    void SetSource(IViewState state, bool link);

    /// <summary>Shows nothing any more.</summary>
    void ResetSource();
}
