/*
 * Binds a hero's rarity to one variable and has no nested panels or events.
 */
using Game.Domain.Heroes;

namespace Game.UI.Views.Heroes;

public interface IHeroRarityBadgeState
{
    string Rarity { get; }
}

public sealed class HeroRarityBadgeView : AutoView<IHeroRarityBadgeState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("rarity", () => State.Rarity, HeroRarity.Epic)];
}
