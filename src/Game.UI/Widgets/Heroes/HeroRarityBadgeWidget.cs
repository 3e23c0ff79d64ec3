using Game.Domain.Heroes;

namespace Game.UI.Widgets.Heroes;

public sealed class HeroRarityBadgeWidget(HeroRarity rarity) : StatefulWidget
{
    public HeroRarity Rarity => rarity;
}
