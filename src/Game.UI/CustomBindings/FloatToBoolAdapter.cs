namespace Game.UI.CustomBindings;

/// <summary>Nothing in this game uses it. Whether a number reaches a threshold: {to_bool(progress)}. View files write {progress >= 1} instead.</summary>
[ViewFunction("to_bool")]
public sealed class FloatToBoolAdapter : Adapter<bool, ViewVariableBool>
{
    public ViewVariableFloat Source { get; set; } = null!;

    public float Threshold { get; set; } = 1;

    /// <summary>Whether the number has to be greater than the threshold.</summary>
    public bool Exclusive { get; set; }

    public override bool Adapt() => Exclusive ? Source.Value > Threshold : Source.Value >= Threshold;
}
