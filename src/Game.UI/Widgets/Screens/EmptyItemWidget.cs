using Game.UI.Views.Screens;

namespace Game.UI.Widgets.Screens;

/// <summary>A free place in a grid of cards. Some looks of it count what is there.</summary>
public sealed class EmptyItemWidget : StatefulWidget
{
    public int ValueFirst { get; init; }

    public int ValueSecond { get; init; }

    public string BgColorStyle { get; init; } = CoreConstants.ColorStyles.BLUE;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.EmptyItem;
}

sealed class EmptyItemState : ViewState<EmptyItemWidget>, IEmptyItemState
{
    public override WidgetViewReference View => Widget.ViewReference;

    public int ValueFirst => Widget.ValueFirst;

    public int ValueSecond => Widget.ValueSecond;

    public string BgColorStyle => Widget.BgColorStyle;
}
