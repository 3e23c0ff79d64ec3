using Engine.Reactive;
using Game.UI.Scripts;

namespace Game.UI.CustomBindings;

/// <summary>Raises an event of the view as soon as its element is pressed, without waiting for the click: press="press_marked".</summary>
[ViewAttribute("press", nameof(OnPress))]
public sealed class ButtonPressBinder : BindingBehaviour
{
    public CustomButton Button { get; set; } = null!;

    public ViewEvent OnPress { get; set; } = null!;

    public override void Setup(Lifetime lifetime)
    {
        Button.OnPress += OnPress.Invoke;
        lifetime.Register(() => Button.OnPress -= OnPress.Invoke);
    }
}
