/*
 * Feeds the header with a hero's level, tier, rarity, ratings and running totals. They are all
 * read through one computed lookup by guid, bound to the lifetime of the state. Beside them are
 * two children: the compact list of buffs, and a button that the owner supplies and whose
 * behaviour the header does not know.
 */
using Engine.Reactive;
using Game.Domain.Heroes;
using Game.UI.Views.Heroes;
using Game.UI.Widgets.Buffs;
using Velmora.Numerics;

namespace Game.UI.Widgets.Heroes;

/// <summary>What a hero is worth, and has done in this mission.</summary>
public sealed class HeroConditionHeaderWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    /// <summary>Leads to more about the hero.</summary>
    public Widget? ExpandButton { get; init; }
}

sealed class HeroConditionHeaderState : ViewState<HeroConditionHeaderWidget>, IHeroConditionHeaderState
{
    [Inject] readonly HeroesModel heroes;

    readonly Computed<HeroModel> hero;

    public HeroConditionHeaderState()
    {
        // The function reads heroes and Widget when it runs, not while the constructor is setting
        // it up.
        hero = new(StateLifetime, () => heroes!.GetByGuid(Widget.HeroGuid));
        BuffState = CreateChild(() => new BuffsCompactListWidget(Widget.HeroGuid));
        // Without an ExpandButton the function returns null, and the header has no button.
        ExpandBtnState = CreateChild(() => Widget.ExpandButton);
    }

    public override WidgetViewReference View => UiConstants.Views.Heroes.ConditionHeader;

    public string HeroKey => Hero.Key;

    public int Lvl => Hero.Lvl;

    public int Tier => Hero.Tier;

    public string Rarity => Hero.Rarity.ToString();

    public bool IsDead => Hero.IsDead;

    public BigDouble Power => Hero.PowerRating;

    public BigDouble Damage => Hero.Damage;

    public BigDouble MaxHealth => Hero.MaxHealth;

    public BigDouble Defence => Hero.Defence;

    public BigDouble TotalDamage => Hero.TotalDamage;

    public BigDouble TotalHeal => Hero.TotalHeal;

    public BigDouble TotalForceField => Hero.TotalForceField;

    public IState BuffState { get; }

    public IState ExpandBtnState { get; }

    HeroModel Hero => hero.Value;
}
