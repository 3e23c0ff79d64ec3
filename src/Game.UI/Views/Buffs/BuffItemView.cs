/*
 * Shows one buff with its stacks and timing, and below it the boosts it gives. The buff's own
 * values are variables, while the boosts are a nested state that Render passes to a separate
 * panel.
 */
namespace Game.UI.Views.Buffs;

public interface IBuffItemState
{
    string BuffKey { get; }

    int Stacks { get; }

    /// <summary>
    /// Goes out beside the two times and does not hold them back, so CurrentTime and MaxTime are
    /// read for a buff without a timer too.
    /// </summary>
    bool IsTimed { get; }

    float CurrentTime { get; }

    float MaxTime { get; }

    IState BoostsState { get; }
}

/// <summary>The file is as high as the row without boosts. They add their own height.</summary>
public sealed class BuffItemView : AutoView<IBuffItemState>
{
    [ViewPart] readonly ViewPanel boostsPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("buff_key", () => State.BuffKey, "buff_Spinning_Up"),
        this.Variable("stacks", () => State.Stacks, 12),
        this.Variable("is_timed", () => State.IsTimed, true),
        this.Variable("current_time", () => State.CurrentTime, 4.2f),
        this.Variable("max_time", () => State.MaxTime, 6f),
    ];

    protected override void Render()
    {
        base.Render();
        boostsPanel.Render(State.BoostsState);
    }
}
