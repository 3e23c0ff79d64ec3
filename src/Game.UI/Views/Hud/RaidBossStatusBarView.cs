/*
 * Shows a raid boss's health, its current cast and its buffs. Health and cast are variables read
 * from the state, while the buffs are a child state that Render passes to their own panel.
 */
using Velmora.Numerics;

namespace Game.UI.Views.Hud;

public interface IRaidBossStatusBarState
{
    string UnitKey { get; }

    string SpawnKey { get; }

    BigDouble CurrentHealth { get; }

    BigDouble MaxHealth { get; }

    bool IsCastingAbility { get; }

    string SkillKey { get; }

    float CastProgress { get; }

    IState BuffsState { get; }
}

public sealed class RaidBossStatusBarView : AutoView<IRaidBossStatusBarState>
{
    [ViewPart] readonly ViewPanel buffsPanel;

    /// <summary>
    /// Both health values are rounded up, so 0.2 left reads as 1 and zero appears only when nothing
    /// is left. Cast progress is passed on unrounded.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("unit_key", () => State.UnitKey, "Desert_1_Helicopter_Common"),
        this.Variable("spawn_key", () => State.SpawnKey, "Helicopter"),
        this.Variable("current_health", () => BigDouble.Ceiling(State.CurrentHealth), 318_000),
        this.Variable("max_health", () => BigDouble.Ceiling(State.MaxHealth), 492_000),
        this.Variable("is_casting_ability", () => State.IsCastingAbility),
        this.Variable("skill_key", () => State.SkillKey, "HeliCommon1"),
        this.Variable("cast_progress", () => State.CastProgress, 0.6f),
    ];

    protected override void Render()
    {
        base.Render();
        buffsPanel.Render(State.BuffsState);
    }
}
