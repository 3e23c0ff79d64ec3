namespace Engine.Widgets.Layout;

/// <summary>What the view of a scroll bar shows.</summary>
public interface IScrollBarState
{
    /// <summary>How far the content is scrolled, from 0 to 1.</summary>
    float Position { get; }

    /// <summary>The part of the content that can be seen at once, from 0 to 1. At 1 there is nothing to scroll.</summary>
    float ViewShare { get; }
}
