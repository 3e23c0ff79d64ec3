/*
 * Shows one cast of a skill by a hero from two keys and a row, and calls the state's Finish on the
 * element's finish event, so the state learns of the end from here.
 */
namespace Game.UI.Views.Overlays;

public interface ISkillCastState
{
    string HeroKey { get; }

    string SkillKey { get; }

    int Row { get; }

    void Finish();
}

public sealed class SkillCastView : AutoView<ISkillCastState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("hero_key", () => State.HeroKey, "HeroAssaultJohn"),
        this.Variable("skill_key", () => State.SkillKey, "ThrowGrenade"),
        this.Variable("row", () => State.Row),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("finish", () => State.Finish())];
}
