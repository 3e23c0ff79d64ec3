using Game.Domain.Heroes;
using Game.UI.Views.Heroes;
using Velmora.Numerics;

namespace Game.UI.Widgets.Heroes;

/// The card of a hero.
public sealed class HeroItemWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;
}

sealed class HeroItemState : ViewState<HeroItemWidget>, IHeroItemState
{
    [Inject] readonly HeroesModel heroes;

    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroItem;

    public string HeroKey => Hero.Key;

    public string Role => Hero.Role.ToString();

    public string WeaponType => Hero.WeaponType.ToString();

    public string Rarity => Hero.Rarity.ToString();

    public BigDouble Lvl => Hero.Lvl;

    public int Tier => Hero.Tier;

    HeroModel Hero => heroes.GetByGuid(Widget.HeroGuid);
}
