using Engine.Canvas.Sequences;
using Engine.ViewBinding;

namespace Velmora.UI.AnimationSequencer;

/// <summary>Lets code play a sequence of the view: sequenceKey="replace_hero_item" sequenceKey.secondaryKey="{hero_guid}".</summary>
[ViewAttribute("sequenceKey", nameof(PrimaryKey))]
public sealed class AnimationSequencerGlobalBinding : RegistryBinding
{
    /// <summary>What is played: the first sequence of the element, unless another one is named.</summary>
    public AnimationSequence Controller { get; set; } = null!;

    /// <inheritdoc/>
    protected override void Register(string primary, string? secondary) => AnimationSequencerGlobal.Register(primary, secondary, Controller);

    /// <inheritdoc/>
    protected override void Unregister(string primary, string? secondary) => AnimationSequencerGlobal.Unregister(primary, secondary, Controller);
}
