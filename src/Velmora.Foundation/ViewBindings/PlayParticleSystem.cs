using Engine.Canvas;
using Engine.Reactive;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Nothing in this game uses it. Starts particles at each event that the state raises: &lt;particles playsAtOnce="false" burstOn="on_hit"/&gt;.</summary>
[ViewAttribute("burstOn", nameof(PlayEvent))]
public sealed class PlayParticleSystem : BindingBehaviour
{
    /// <summary>When they start.</summary>
    public ViewEvent PlayEvent { get; set; } = null!;

    /// <summary>What starts: the element itself, unless another one is named.</summary>
    public Particles System { get; set; } = null!;

    /// <inheritdoc/>
    public override void Setup(Lifetime lifetime)
    {
        if (lifetime.IsDisposed)
            return;
        PlayEvent.AddListener(Play);
        lifetime.Register(() => PlayEvent.RemoveListener(Play));
    }

    /// <summary>Starts the particles anew.</summary>
    public void Play() => System.Play();
}
