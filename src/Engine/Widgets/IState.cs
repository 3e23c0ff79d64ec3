namespace Engine.Widgets;

/// <summary>What a view can hand to a <see cref="ViewPanel"/>: a state, or a place where states come and go.</summary>
public interface IState
{
    /// <summary>The state that is seen in the end. It can change.</summary>
    IViewState Shown { get; }

    /// <summary>How large it may become. It can change.</summary>
    WidgetSize Size { get; }
}
