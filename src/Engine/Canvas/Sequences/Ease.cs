using System.Globalization;

namespace Engine.Canvas.Sequences;

/// <summary>How a movement spends its time.</summary>
/// <remarks>Written as "linear", "in" (slow at first), "out" (slow at last), "inOut", "back" (beyond the end and back) or "back 2.5" with an overshoot of its own.</remarks>
public readonly record struct Ease
{
    const float UsualOvershoot = 1.70158f;

    readonly Curve curve;
    readonly float overshoot;

    Ease(Curve curve, float overshoot = 0) => (this.curve, this.overshoot) = (curve, overshoot);

    enum Curve
    {
        Linear,
        In,
        Out,
        InOut,
        Back,
    }

    /// <summary>Equally fast all the time.</summary>
    public static Ease Linear => new(Curve.Linear);

    /// <summary>Slow at first.</summary>
    public static Ease In => new(Curve.In);

    /// <summary>Slow at last.</summary>
    public static Ease Out => new(Curve.Out);

    /// <summary>Slow at first and at last.</summary>
    public static Ease InOut => new(Curve.InOut);

    /// <summary>Beyond the end and back to it; a greater overshoot goes further.</summary>
    public static Ease Back(float overshoot = UsualOvershoot) => new(Curve.Back, overshoot);

    /// <summary>How far the movement is after a part of its time. It may pass 1.</summary>
    public float At(float time) => curve switch
    {
        Curve.In => time * time,
        Curve.Out => time * (2 - time),
        Curve.InOut => time < 0.5f ? 2 * time * time : 1 - 2 * (1 - time) * (1 - time),
        Curve.Back => 1 + (time - 1) * (time - 1) * ((overshoot + 1) * (time - 1) + overshoot),
        _ => time,
    };

    /// <summary>Reads an ease as it is written.</summary>
    public static Ease Parse(string text)
    {
        switch (text)
        {
            case "linear":
                return Linear;
            case "in":
                return In;
            case "out":
                return Out;
            case "inOut":
                return InOut;
            case "back":
                return Back();
        }
        if (text.StartsWith("back ") && float.TryParse(text.AsSpan(5), CultureInfo.InvariantCulture, out var overshoot))
            return Back(overshoot);
        throw new FormatException($"'{text}' is none of linear, in, out, inOut, back, or back with a number");
    }
}
