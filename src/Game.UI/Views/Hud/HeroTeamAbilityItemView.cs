/*
 * Exposes one hero's ability to the layout: the hero and skill keys and the pointer flag are read
 * from the state through getters, and the cast_ability event goes straight back to CastAbility.
 */
namespace Game.UI.Views.Hud;

public interface IHeroTeamAbilityItemState
{
    string HeroKey { get; }

    string SkillKey { get; }

    bool ShowPointer { get; }

    void CastAbility();
}

public sealed class HeroTeamAbilityItemView : AutoView<IHeroTeamAbilityItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("hero_key", () => State.HeroKey, "HeroAssaultJohn"),
        this.Variable("skill_key", () => State.SkillKey, "ThrowGrenade"),
        this.Variable("show_pointer", () => State.ShowPointer),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("cast_ability", () => State.CastAbility())];
}
