/*
 * Shows a hero's condition at a glance: who it is, whether it is dead, its stats and its running
 * totals. These go out as variables, passed on without any calculation. The buffs and the expand
 * button are nested states rendered in their own panels, so this view declares no events itself.
 */
using Game.Domain.Heroes;
using Velmora.Numerics;

namespace Game.UI.Views.Heroes;

public interface IHeroConditionHeaderState
{
    string HeroKey { get; }

    int Lvl { get; }

    int Tier { get; }

    string Rarity { get; }

    /// <summary>
    /// Goes out beside the other values and hides none of them here, so stats and totals are still
    /// read for a dead hero.
    /// </summary>
    bool IsDead { get; }

    BigDouble Power { get; }

    BigDouble Damage { get; }

    BigDouble MaxHealth { get; }

    BigDouble Defence { get; }

    BigDouble TotalDamage { get; }

    BigDouble TotalHeal { get; }

    BigDouble TotalForceField { get; }

    IState BuffState { get; }

    /// <summary>
    /// What happens on a press is up to the view rendered for this state; the header only gives it
    /// a place.
    /// </summary>
    IState ExpandBtnState { get; }
}

public sealed class HeroConditionHeaderView : AutoView<IHeroConditionHeaderState>
{
    [ViewPart] readonly ViewPanel buffsViewPanel;
    [ViewPart] readonly ViewPanel buttonViewPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("hero_key", () => State.HeroKey, "HeroAssaultJohn"),
        this.Variable("lvl", () => State.Lvl, 12),
        this.Variable("tier", () => State.Tier, 5),
        this.Variable("rarity", () => State.Rarity, HeroRarity.Epic),
        this.Variable("is_dead", () => State.IsDead),
        this.Variable("power", () => State.Power, 1240),
        this.Variable("damage", () => State.Damage, 86),
        this.Variable("max_health", () => State.MaxHealth, 3120),
        this.Variable("defence", () => State.Defence, 14),
        this.Variable("total_damage", () => State.TotalDamage, 12500),
        this.Variable("total_heal", () => State.TotalHeal),
        this.Variable("total_force_field", () => State.TotalForceField),
    ];

    protected override void Render()
    {
        base.Render();
        buffsViewPanel.Render(State.BuffState);
        buttonViewPanel.Render(State.ExpandBtnState);
    }
}
