/*
 * Shows a hero's burst as an item that can be opened. Whether there is a burst, whether it has a
 * skill and whether it is unlocked are three separate flags, and the open_burst event calls
 * OpenBurst on the state.
 */
namespace Game.UI.Views.Bursts;

public interface IBurstItemState
{
    /// <summary>Some heroes may have none.</summary>
    bool HasBurst { get; }

    /// <summary>
    /// Does not hold back skill_key, so SkillKey is read even when this is false.
    /// </summary>
    bool HasSkill { get; }

    string SkillKey { get; }

    int BurstLvl { get; }

    int RequireTier { get; }

    bool IsUnlocked { get; }

    bool Notify { get; }

    void OpenBurst();
}

public sealed class BurstItemView : AutoView<IBurstItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("has_burst", () => State.HasBurst, true),
        this.Variable("has_skill", () => State.HasSkill, true),
        this.Variable("skill_key", () => State.SkillKey, "Rhythm"),
        this.Variable("unlocked", () => State.IsUnlocked, true),
        this.Variable("require_tier", () => State.RequireTier, 7),
        this.Variable("burst_lvl", () => State.BurstLvl, 12),
        this.Variable("notify", () => State.Notify),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("open_burst", () => State.OpenBurst())];
}
