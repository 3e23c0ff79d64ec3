using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding.Documents;

/// Makes a variable of a text, or of a variable of another kind.
sealed class TextAdapter<TResult, TVariable>(Template template, LiveView view) : Adapter<TResult, TVariable> where TVariable : ViewVariable<TResult>, new()
{
    static readonly SpanReader<TResult> Read = ValueReader.For<TResult>();

    public override TResult Adapt() => template.Read(view, Read);
}
