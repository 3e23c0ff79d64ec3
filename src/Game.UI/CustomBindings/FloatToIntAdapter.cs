namespace Game.UI.CustomBindings;

/// <summary>A number as a whole one, halves to the even side: {to_int(seconds)}, or {to_int(chance, true)} for hundredths.</summary>
[ViewFunction("to_int")]
public sealed class FloatToIntAdapter : Adapter<int, ViewVariableInt>
{
    public ViewVariableFloat Source { get; set; } = null!;

    public bool UsePercentValue { get; set; }

    public static int Round(float value) => (int)Math.Round((double)value);

    public override int Adapt() => Round(UsePercentValue ? Source.Value * 100 : Source.Value);
}
