using Engine.Canvas;
using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding.Documents;

/// <summary>Something that view files can set on an element.</summary>
abstract class ElementAttribute
{
    /// <summary>Whether localization keys may stand in it.</summary>
    public virtual bool IsText => false;

    /// <summary>Reads a text once for all elements that are given it.</summary>
    public abstract Action<Element> Fix(string text);

    /// <summary>Finds out at load whether a changing text can be right.</summary>
    public abstract void Check(Template template);

    public abstract void Apply(Element element, Template template, LiveView view);
}

/// <summary>A value that is read out of the text.</summary>
sealed class ValueAttribute<TElement, TValue>(SpanReader<TValue> read, Action<TElement, TValue> set) : ElementAttribute where TElement : Element
{
    public override Action<Element> Fix(string text)
    {
        var value = read(text);
        return element => set((TElement)element, value);
    }

    public override void Check(Template template) => template.Check(read);

    public override void Apply(Element element, Template template, LiveView view) => set((TElement)element, template.Read(view, read));
}

/// <summary>A text that the element takes as it is. Some texts are names, which can be checked.</summary>
sealed class TextAttribute<TElement>(Action<TElement, ReadOnlySpan<char>> set, Action<string>? check) : ElementAttribute where TElement : Element
{
    public override bool IsText => check == null;

    public override Action<Element> Fix(string text)
    {
        check?.Invoke(text);
        return element => set((TElement)element, text);
    }

    public override void Check(Template template)
    {
        foreach (var text in template.KnownTexts)
            check?.Invoke(text);
    }

    public override void Apply(Element element, Template template, LiveView view)
    {
        using var text = IsText ? TextBuilder.TakeForPlayers() : TextBuilder.Take();
        template.AppendTo(text, view);
        set((TElement)element, text.Written);
    }
}
