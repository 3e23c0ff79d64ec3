using Engine.Canvas;
using Engine.Reactive;
using Velmora.Numerics;
using Velmora.ViewBindings;

namespace Game.UI.CustomBindings;

/// <summary>A number that runs to each new value instead of jumping there: {rolling(damage)}. The first value of each state is there at once.</summary>
[ViewFunction("rolling")]
public sealed class RollingNumberAdapter : Adapter<BigDouble, ViewVariableBigDouble>, IAutoViewListener, ICanvasUpdate
{
    const float Seconds = 0.35f;

    readonly Atom<BigDouble> shown = new(0);
    BigDouble from;
    BigDouble to;
    float time;

    public ViewVariableBigDouble Source { get; set; } = null!;

    public override BigDouble Adapt() => shown.Value;

    public void Activate() => shown.Value = to = Source.Value;

    public void Deactivate() { }

    public void Update(float seconds)
    {
        if (to != Source.Value)
            (from, to, time) = (shown.Value, Source.Value, 0);
        if (shown.Value == to)
            return;
        time += seconds;
        shown.Value = time < Seconds ? from + (to - from) * (time / Seconds) : to;
    }
}
