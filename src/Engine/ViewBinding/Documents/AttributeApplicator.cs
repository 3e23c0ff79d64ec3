using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding.Documents;

/// <summary>Keeps an attribute of an element up to date. Messages name it by its place in the file.</summary>
sealed class AttributeApplicator(ElementAttribute attribute, Template template, Phrase phrase, LiveView view) : Applicator
{
    public override void Apply() => attribute.Apply(Element, template, view);

    public override string ToString() => phrase.ToString();
}
