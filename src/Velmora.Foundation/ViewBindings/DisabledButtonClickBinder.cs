using Engine.Canvas;
using Engine.Reactive;
using Engine.ViewBinding;

namespace Velmora.ViewBindings;

/// <summary>Nothing in this game uses it. Raises an event when the player clicks a button that is disabled: enabled="{can_buy}" on="buy" onDisabled="explain".</summary>
[ViewAttribute("onDisabled", nameof(OnClick))]
public sealed class DisabledButtonClickBinder : BindingBehaviour
{
    /// <summary>What is clicked.</summary>
    public Button Button { get; set; } = null!;

    /// <summary>What is raised.</summary>
    public ViewEvent OnClick { get; set; } = null!;

    /// <inheritdoc/>
    public override void Setup(Lifetime lifetime) => Button.Element.Add(new Listener(this));

    sealed class Listener(DisabledButtonClickBinder binder) : PointerBehaviour
    {
        protected override void OnPointerClick(PointerTouch touch)
        {
            if (binder.Button is { IsLive: true, IsInteractable: false })
                binder.OnClick.Invoke();
        }
    }
}
