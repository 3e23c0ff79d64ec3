using Engine.Reactive;
using Game.UI.Scripts;

namespace Game.UI.CustomBindings;

/// Raises an event of the view again and again while its element is held down: hold="hold".
[ViewAttribute("hold", nameof(OnHold))]
public sealed class ButtonHoldBinder : BindingBehaviour
{
    public CustomButton Button { get; set; } = null!;

    public ViewEvent OnHold { get; set; } = null!;

    public override void Setup(Lifetime lifetime)
    {
        Button.OnHold += OnHold.Invoke;
        lifetime.Register(() => Button.OnHold -= OnHold.Invoke);
    }
}
