namespace Game.UI.CustomBindings;

/// Whether a number reaches a threshold: {to_bool(progress)}. In most places {progress >= 1} is enough.
[ViewFunction("to_bool")]
public sealed class FloatToBoolAdapter : Adapter<bool, ViewVariableBool>
{
    public ViewVariableFloat Source { get; set; } = null!;

    public float Threshold { get; set; } = 1;

    /// Whether the number has to be greater than the threshold.
    public bool Exclusive { get; set; }

    public override bool Adapt() => Exclusive ? Source.Value > Threshold : Source.Value >= Threshold;
}
