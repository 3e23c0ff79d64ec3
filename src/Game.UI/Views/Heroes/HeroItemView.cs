using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Velmora.Numerics;

namespace Game.UI.Views.Heroes;

public interface IHeroItemState
{
    string HeroKey { get; }

    string Role { get; }

    string WeaponType { get; }

    string Rarity { get; }

    BigDouble Lvl { get; }

    int Tier { get; }
}

public sealed class HeroItemView : AutoView<IHeroItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("hero_key", () => State.HeroKey, "HeroAssaultJohn"),
        this.Variable("role", () => State.Role, HeroRole.Damage),
        this.Variable("weapon_type", () => State.WeaponType, WeaponType.AR),
        this.Variable("rarity", () => State.Rarity, HeroRarity.Rare),
        this.Variable("lvl", () => State.Lvl, 1),
        this.Variable("tier", () => State.Tier, 3),
    ];
}
