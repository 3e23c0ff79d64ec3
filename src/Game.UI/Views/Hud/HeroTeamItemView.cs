/*
 * Feeds one hero's entry in the team display from its state and sends the select event back to
 * Select. The view holds no values of its own: each getter reads State when it is invoked, so a
 * change in the state needs no copying here.
 */
using Game.Domain.Definitions;
using Velmora.Numerics;

namespace Game.UI.Views.Hud;

public interface IHeroTeamItemState
{
    string HeroKey { get; }

    string SkillKey { get; }

    string Role { get; }

    bool IsSelected { get; }

    bool IsPreSelected { get; }

    bool IsDead { get; }

    /// <summary>
    /// Health and barricade health are amounts, not ratios. Current and maximum are bound
    /// separately, as in 420 of 500, and nothing here divides or clamps them.
    /// </summary>
    BigDouble CurrentHealth { get; }

    BigDouble MaxHealth { get; }

    BigDouble BarricadeCurrentHealth { get; }

    BigDouble BarricadeMaxHealth { get; }

    int CurrentAmmo { get; }

    int MaxAmmo { get; }

    BigDouble Energy { get; }

    bool IsInAutoCoverState { get; }

    bool Notify { get; }

    void Select();
}

public sealed class HeroTeamItemView : AutoView<IHeroTeamItemState>
{
    /// <summary>
    /// The string names are the contract with the layout, so renaming a state property is harmless
    /// while renaming a string is not. HeroRole.Damage goes in where the other string entries pass
    /// plain literals.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("hero_key", () => State.HeroKey, "HeroAssaultJohn"),
        this.Variable("skill_key", () => State.SkillKey, "ThrowGrenade"),
        this.Variable("role", () => State.Role, HeroRole.Damage),
        this.Variable("is_selected", () => State.IsSelected),
        this.Variable("is_pre_selected", () => State.IsPreSelected),
        this.Variable("is_dead", () => State.IsDead),
        this.Variable("current_health", () => State.CurrentHealth, 420),
        this.Variable("max_health", () => State.MaxHealth, 500),
        this.Variable("barricade_current_health", () => State.BarricadeCurrentHealth, 250),
        this.Variable("barricade_max_health", () => State.BarricadeMaxHealth, 400),
        this.Variable("current_ammo", () => State.CurrentAmmo, 12),
        this.Variable("max_ammo", () => State.MaxAmmo, 30),
        this.Variable("energy", () => State.Energy, 0.4),
        this.Variable("is_in_auto_cover_state", () => State.IsInAutoCoverState),
        this.Variable("notify", () => State.Notify),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("select", () => State.Select())];
}
