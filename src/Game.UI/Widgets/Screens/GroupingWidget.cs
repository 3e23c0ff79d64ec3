/*
 * Puts any widget into a frame whose view can be swapped through ViewReference. The state holds
 * the content as a child and takes the child's size into account for its own.
 */
using Game.UI.Views.Screens;

namespace Game.UI.Widgets.Screens;

/// <summary>Frames a block of content, mostly under a title.</summary>
public sealed class GroupingWidget(Widget content) : StatefulWidget
{
    public string? GroupingKey2 { get; init; }

    public Widget Content => content;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Grouping;
}

sealed class GroupingState : ViewState<GroupingWidget>, IGroupingState
{
    readonly ChildState content;

    public GroupingState() => content = CreateChild(() => Widget.Content);

    public override WidgetViewReference View => Widget.ViewReference;

    /// <summary>
    /// The view gets "Default" when no key was set, never null.
    /// </summary>
    public string GroupingKey => Widget.GroupingKey2 ?? "Default";

    public IState Content => content;

    protected override WidgetSize CalculateSize() => base.CalculateSize().Above(content.Size);
}
