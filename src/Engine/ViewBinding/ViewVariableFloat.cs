namespace Engine.ViewBinding;

/// <summary>A named number.</summary>
public sealed class ViewVariableFloat : ViewVariable<float>
{
    /// <inheritdoc/>
    public override string TypeDisplayName => "Float";

    /// <inheritdoc/>
    public override bool IsNumber => true;

    /// <inheritdoc/>
    public override double AsNumber => Value;

    /// <inheritdoc/>
    public override void AppendValueTo(TextBuilder text) => text.Append(Value);

    /// <inheritdoc/>
    public override void AppendValueTo(TextBuilder text, ReadOnlySpan<char> format) => text.Append(Value, format);
}
