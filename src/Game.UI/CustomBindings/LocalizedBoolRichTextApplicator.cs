using Engine.Canvas;

namespace Game.UI.CustomBindings;

/// Writes one of two localized texts. In most places {is_open ? #OPEN : #CLOSED} is enough.
public sealed class LocalizedBoolRichTextApplicator : ComponentApplicator<Text, ViewVariableBool>
{
    /// The localization key when the variable is true. Variables can stand in it and in its text.
    public string TrueFormat { get; set; } = "";

    /// The localization key when it is false.
    public string FalseFormat { get; set; } = "";

    /// Where the variables are looked up, the first place first.
    public ViewContext[] ExtraContexts { get; set; } = [];

    public override void Apply(Text target, ViewVariableBool source)
    {
        using var key = TextBuilder.Take();
        using var text = TextBuilder.Take();
        ViewText.Format(source.Value ? TrueFormat : FalseFormat, ExtraContexts, key);
        if (ViewText.Localize is { } localize)
            ViewText.Format(localize(key), ExtraContexts, text);
        else
            text.Append(key.Written);
        target.SetContent(text.Written);
    }
}
