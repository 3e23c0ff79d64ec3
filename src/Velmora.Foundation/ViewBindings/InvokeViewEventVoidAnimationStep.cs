using Engine.Canvas.Sequences;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Raises an event of the view at its moment in a sequence: <![CDATA[<raise viewEvent="finished"/>]]></summary>
[ViewTag("raise")]
public sealed class InvokeViewEventVoidAnimationStep : CallStep
{
    /// <summary>What is raised.</summary>
    public ViewEvent ViewEvent { get; set; } = null!;

    /// <inheritdoc/>
    protected override void Call() => ViewEvent.Invoke();
}
