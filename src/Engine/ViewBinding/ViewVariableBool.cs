namespace Engine.ViewBinding;

/// <summary>A named truth value.</summary>
public sealed class ViewVariableBool : ViewVariable<bool>
{
    /// <inheritdoc/>
    public override string TypeDisplayName => "Bool";

    /// <inheritdoc/>
    public override void AppendValueTo(TextBuilder text) => text.Append(Value ? "true" : "false");
}
