namespace Game.UI.Widgets.Heroes;

/// A card that stands by itself.
public sealed class HeroItemSingleWrapperWidget(HeroItemWidget item) : StatefulWidget
{
    public HeroItemWidget Item => item;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Heroes.HeroItemSingleWrapper;
}
