using Engine.Canvas;
using Engine.Canvas.Sequences;

namespace Engine.ViewBinding;

/// <summary>Plays a sequence over and over while its element can be seen: loop="spin".</summary>
[ViewAttribute("loop", nameof(Sequence))]
public sealed class LoopBinder : BindingBehaviour, ICanvasUpdate
{
    /// <summary>What is played.</summary>
    public AnimationSequence Sequence { get; set; } = null!;

    /// <summary>Runs every frame in real time.</summary>
    public void Update(float seconds)
    {
        if (!Sequence.IsPlaying)
            Sequence.Play();
    }
}
