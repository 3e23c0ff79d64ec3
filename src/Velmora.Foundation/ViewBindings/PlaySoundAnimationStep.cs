using Engine.Canvas.Sequences;
using Engine.ViewBinding;
using Velmora.Sounds;

namespace Velmora.ViewBindings;

/// <summary>Plays a sound at its moment in a sequence: <![CDATA[<sound name="star"/>]]></summary>
[ViewTag("sound")]
public sealed class PlaySoundAnimationStep : CallStep
{
    /// <summary>The name of the sound.</summary>
    public string Name { get; set; } = "";

    /// <inheritdoc/>
    protected override void Call() => InterfaceSounds.Play(Name);
}
