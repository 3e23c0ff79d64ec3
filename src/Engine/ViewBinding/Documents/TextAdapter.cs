using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding.Documents;

/// <summary>Makes a variable of a text, or of a variable of another kind.</summary>
sealed class TextAdapter<TResult, TVariable>(Template template, LiveView view) : Adapter<TResult, TVariable> where TVariable : ViewVariable<TResult>, new()
{
    static readonly SpanReader<TResult> Read = ValueReader.For<TResult>();

    public override TResult Adapt() => template.Read(view, Read);
}
