using Velmora.Numerics;

namespace Game.UI.Views.Overlays;

public interface IValueEffectWorldState : IWorldOverlayState
{
    BigDouble Value { get; }

    string ValueText { get; }

    float Sway { get; }

    void NotifyPlayed();
}

public sealed class ValueEffectWorldView : WorldOverlayView<IValueEffectWorldState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("damage", () => BigDouble.Ceiling(State.Value), 612),
        this.Variable("value_text", () => State.ValueText, "buff_Stunned"),
        this.Variable("sway", () => State.Sway),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("finish", () => State.NotifyPlayed())];
}
