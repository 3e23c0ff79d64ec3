namespace Game.UI.Widgets.Heroes;

/// A card that does one thing when it is clicked and another when it is held.
public sealed class HeroItemHoldWrapperWidget(HeroItemWidget item) : StatefulWidget
{
    public HeroItemWidget Item => item;

    public Action? OnHold { get; init; }

    public Action? OnClick { get; init; }

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Heroes.HeroItemHoldWrapper;
}
