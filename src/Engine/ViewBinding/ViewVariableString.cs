namespace Engine.ViewBinding;

/// <summary>A named text.</summary>
public sealed class ViewVariableString : ViewVariable<string>
{
    /// <summary>An empty text without a source.</summary>
    public ViewVariableString() => Fallback = "";

    /// <inheritdoc/>
    public override string TypeDisplayName => "String";

    /// <inheritdoc/>
    public override void AppendValueTo(TextBuilder text) => text.Append(Value);
}
