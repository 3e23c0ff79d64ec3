/*
 * Wraps a ready-made hero card in a view of its own, passing the card through unchanged as the
 * single child.
 */
using Game.UI.Views.Heroes;

namespace Game.UI.Widgets.Heroes;

/// <summary>A card that stands by itself.</summary>
public sealed class HeroItemSingleWrapperWidget(HeroItemWidget item) : StatefulWidget
{
    public HeroItemWidget Item => item;

    /// <summary>
    /// Callers can replace the outer view here; the card inside keeps its own ViewReference.
    /// </summary>
    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Heroes.HeroItemSingleWrapper;
}

sealed class HeroItemSingleWrapperState : ViewState<HeroItemSingleWrapperWidget>, IHeroItemSingleWrapperState
{
    public HeroItemSingleWrapperState() => Item = CreateChild(() => Widget.Item);

    public override WidgetViewReference View => Widget.ViewReference;

    public IState Item { get; }
}
