using Engine.Canvas.Art;
using Engine.Drawing;
using Engine.Widgets;
using Velmora.UI.Views;

namespace Velmora.UI.Widgets;

/// <summary>A row of a list for developers: a text at the left, another one at the right, and what a tap does.</summary>
public sealed class DebugListItemWidget : Widget
{
    static readonly Colour Black = new(0, 0, 0);

    /// <summary>The text at the left.</summary>
    public string PrimaryText { get; init; } = "";

    /// <summary>The text at the right.</summary>
    public string SecondaryText { get; init; } = "";

    /// <summary>Colour of the text at the left.</summary>
    public Colour PrimaryTextColor { get; init; } = Black;

    /// <summary>Colour of the text at the right.</summary>
    public Colour SecondaryTextColor { get; init; } = Black;

    /// <summary>What a tap does.</summary>
    public Action? OnClick { get; init; }

    /// <inheritdoc/>
    protected override State CreateState(StateProvider states) => new DebugListItemState();
}

sealed class DebugListItemState : ViewState<DebugListItemWidget>, IDebugListItemState
{
    public override WidgetViewReference View => DebugListItemView.Reference;

    public string PrimaryText => Widget.PrimaryText;

    public string SecondaryText => Widget.SecondaryText;

    public Colour PrimaryTextColor => Widget.PrimaryTextColor;

    public Colour SecondaryTextColor => Widget.SecondaryTextColor;

    public TextStyle TextStyle => Context.App.TextStyle;

    public void OnClick() => Widget.OnClick?.Invoke();

    protected override WidgetSize CalculateSize() => WidgetSize.Free with { MinHeight = DebugListItemView.Height, MaxHeight = DebugListItemView.Height };
}
