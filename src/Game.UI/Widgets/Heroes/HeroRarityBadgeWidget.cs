/*
 * Shows a rarity as a badge; the view receives the name of the enum value, so renaming a value
 * changes what it gets.
 */
using Game.Domain.Heroes;
using Game.UI.Views.Heroes;

namespace Game.UI.Widgets.Heroes;

public sealed class HeroRarityBadgeWidget(HeroRarity rarity) : StatefulWidget
{
    public HeroRarity Rarity => rarity;
}

sealed class HeroRarityBadgeState : ViewState<HeroRarityBadgeWidget>, IHeroRarityBadgeState
{
    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroRarityBadge;

    public string Rarity => Widget.Rarity.ToString();
}
