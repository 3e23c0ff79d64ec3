using Engine.Canvas;
using Engine.Canvas.Sequences;
using Velmora.Numerics;
using Velmora.Sounds;
using Velmora.ViewBindings;

namespace Game.UI.CustomBindings;

/// <summary>Lets a text run from nothing up to a number, ticking as it goes: <count target="amount" to="{amount}" seconds="0.8"/></summary>
[ViewTag("count")]
public sealed class CountUpAnimationStep : TimedStep
{
    const int Ticks = 10;

    int ticksHeard;

    public Text Target { get; set; } = null!;

    public ViewVariableBigDouble To { get; set; } = null!;

    protected override void Show(float part)
    {
        using var digits = TextBuilder.TakeForPlayers();
        BigString.AppendTo(digits, part < 1 ? BigDouble.Floor(To.Value * part) : To.Value);
        Target.SetContent(digits.Written);
        var ticks = (int)(part * Ticks);
        if (ticks > ticksHeard)
            InterfaceSounds.Play("count_tick");
        ticksHeard = ticks;
    }
}
