using Engine.Canvas;
using Engine.Canvas.Sequences;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Starts particles at its moment in a sequence: <![CDATA[<burst particles="sparks"/>]]></summary>
[ViewTag("burst")]
public sealed class PlayParticlesAnimationStep : CallStep
{
    /// <summary>What starts.</summary>
    public Particles Particles { get; set; } = null!;

    /// <inheritdoc/>
    protected override void Call() => Particles.Play();
}
