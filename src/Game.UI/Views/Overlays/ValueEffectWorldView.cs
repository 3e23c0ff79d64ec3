using System.Numerics;
using Velmora.Numerics;

namespace Game.UI.Views.Overlays;

public interface IValueEffectWorldState : IWorldOverlayState
{
    /// <summary>Whether it stands at a point of the canvas and not of the world.</summary>
    bool IsOnCanvas { get; }

    BigDouble Value { get; }

    string ValueText { get; }

    float Sway { get; }

    void NotifyPlayed();
}

public sealed class ValueEffectWorldView : WorldOverlayView<IValueEffectWorldState>
{
    protected override bool FollowsWorld => !State.IsOnCanvas;

    // Half a word can't be read, so texts stay inside the window. Numbers stay beside their hit.
    protected override bool StaysInside => State.ValueText.Length > 0;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("damage", () => BigDouble.Ceiling(State.Value), 612),
        this.Variable("value_text", () => State.ValueText, "buff_Stunned"),
        this.Variable("sway", () => State.Sway),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("finish", () => State.NotifyPlayed())];

    protected override void Activate()
    {
        base.Activate();
        if (State.IsOnCanvas)
            Element.StandAt(new Vector2(State.WorldPos.X, State.WorldPos.Y));
    }
}
