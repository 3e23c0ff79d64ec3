/*
 * Shows a hero's buffs and skills on one tab, as two nested states in two panels. The weapon type
 * and the has_buffs flag go out as variables, and the events for weapon stats and closing go to
 * the state.
 */
using Game.Domain.Definitions;

namespace Game.UI.Views.Heroes;

public interface IHeroConditionBuffsTabState
{
    IState BuffsState { get; }

    IState SkillsState { get; }

    /// <summary>
    /// Does not stop Render from passing on BuffsState, which is read for a hero without buffs too.
    /// </summary>
    bool HasBuffs { get; }

    string Weapon { get; }

    void Close();

    void OpenWeaponStats();
}

public sealed class HeroConditionBuffsTabView : AutoView<IHeroConditionBuffsTabState>
{
    [ViewPart] readonly ViewPanel buffsPanel;
    [ViewPart] readonly ViewPanel skillsPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("weapon", () => State.Weapon, WeaponType.SMG),
        this.Variable("has_buffs", () => State.HasBuffs, true),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("open_weapon_stats", () => State.OpenWeaponStats()),
        this.Event("close", () => State.Close()),
    ];

    protected override void Render()
    {
        base.Render();
        buffsPanel.Render(State.BuffsState);
        skillsPanel.Render(State.SkillsState);
    }
}
