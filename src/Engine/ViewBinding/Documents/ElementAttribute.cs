using Engine.Canvas;
using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding.Documents;

/// Something that view files can set on an element.
abstract class ElementAttribute
{
    /// Whether localization keys may stand in it.
    public virtual bool IsText => false;

    /// Reads a text once for all elements that are given it.
    public abstract Action<Element> Fix(string text);

    /// Finds out at load whether a changing text can be right.
    public abstract void Check(Template template);

    public abstract void Apply(Element element, Template template, LiveView view);
}

/// A value that is read out of the text.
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

/// A text that the element takes as it is. Some texts are names, which can be checked.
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
        using var text = TextBuilder.Take();
        template.AppendTo(text, view);
        set((TElement)element, text.Written);
    }
}
