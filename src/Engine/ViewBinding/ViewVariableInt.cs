namespace Engine.ViewBinding;

/// <summary>A named whole number.</summary>
public sealed class ViewVariableInt : ViewVariable<int>
{
    /// <inheritdoc/>
    public override string TypeDisplayName => "Int";

    /// <inheritdoc/>
    public override bool IsNumber => true;

    /// <inheritdoc/>
    public override double AsNumber => Value;

    /// <inheritdoc/>
    public override void AppendValueTo(TextBuilder text) => text.Append(Value);

    /// <inheritdoc/>
    public override void AppendValueTo(TextBuilder text, ReadOnlySpan<char> format) => text.Append(Value, format);
}
