/*
 * Publishes a buff's key, timing and stacks in a flat form, without a nested panel for its boosts.
 */
namespace Game.UI.Views.Buffs;

public interface IBuffWorldItemState
{
    string BuffKey { get; }

    float MaxDuration { get; }

    float CurrentDuration { get; }

    /// <summary>
    /// Also decides has_stacks, which is true from the second stack on: 1 gives false and 2 gives
    /// true, while stacks carries the number itself.
    /// </summary>
    int Stacks { get; }

    bool IsTimed { get; }
}

public sealed class BuffWorldItemView : AutoView<IBuffWorldItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("buff_key", () => State.BuffKey, "buff_Spinning_Up"),
        this.Variable("max_duration", () => State.MaxDuration, 6f),
        this.Variable("current_duration", () => State.CurrentDuration, 4f),
        this.Variable("is_timed", () => State.IsTimed, true),
        this.Variable("stacks", () => State.Stacks, 12),
        this.Variable("has_stacks", () => State.Stacks > 1, true),
    ];
}
