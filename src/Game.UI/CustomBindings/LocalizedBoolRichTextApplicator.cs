using Engine.Canvas;

namespace Game.UI.CustomBindings;

/// <summary>Nothing in this game uses it. Writes one of two localized texts. View files write {is_open ? #OPEN : #CLOSED} instead.</summary>
public sealed class LocalizedBoolRichTextApplicator : ComponentApplicator<Text, ViewVariableBool>
{
    /// <summary>The localization key when the variable is true. Variables can stand in it and in its text.</summary>
    public string TrueFormat { get; set; } = "";

    /// <summary>The localization key when it is false.</summary>
    public string FalseFormat { get; set; } = "";

    /// <summary>Where the variables are looked up, the first place first.</summary>
    public ViewContext[] ExtraContexts { get; set; } = [];

    public override void Apply(Text target, ViewVariableBool source)
    {
        using var key = TextBuilder.Take();
        using var text = TextBuilder.TakeForPlayers();
        ViewText.Format(source.Value ? TrueFormat : FalseFormat, ExtraContexts, key);
        if (ViewText.Localize is { } localize)
            ViewText.Format(localize(key), ExtraContexts, text);
        else
            text.Append(key.Written);
        target.SetContent(text.Written);
    }
}
