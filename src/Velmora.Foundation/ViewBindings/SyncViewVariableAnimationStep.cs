using Engine.Canvas.Sequences;
using Engine.ViewBinding;
using Velmora.UI;

namespace Velmora.ViewBindings;

/// <summary>Lets a variable that is read only once take its new value at this moment of a sequence: <![CDATA[<sync viewVariable="{lvl}"/>]]></summary>
[ViewTag("sync")]
public sealed class SyncViewVariableAnimationStep : CallStep
{
    /// <summary>The variable.</summary>
    public ViewVariable ViewVariable { get; set; } = null!;

    /// <inheritdoc/>
    protected override void Call() => (ViewVariable.Owner as AutoView)?.ForceSyncVariable(ViewVariable);
}
