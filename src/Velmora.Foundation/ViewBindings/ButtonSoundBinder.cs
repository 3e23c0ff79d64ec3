using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Gives a button another sound than the usual one: sound="tab".</summary>
[ViewAttribute("sound", nameof(Sound))]
public sealed class ButtonSoundBinder : BindingBehaviour
{
    /// <summary>The name of the sound.</summary>
    public ViewVariableString Sound { get; set; } = null!;
}
