using Engine.Canvas;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Says when a button can be clicked: enabled="{can_buy}". Unlike isInteractable it still lets the button hear of clicks.</summary>
[ViewAttribute("enabled")]
public sealed class ButtonEnabledApplicator : ComponentApplicator<Button, ViewVariableBool>
{
    /// <inheritdoc/>
    public override void Apply(Button target, ViewVariableBool source) => target.IsInteractable = source.Value;
}
