using Engine.Canvas;
using Engine.Reactive;

namespace Engine.ViewBinding;

/// <summary>Raises an event of the view when its element is clicked: on="buy".</summary>
[ViewAttribute("on", nameof(Event))]
public sealed class ClickBinder : BindingBehaviour
{
    /// <summary>What is clicked.</summary>
    public Button Button { get; set; } = null!;

    /// <summary>What is raised.</summary>
    public ViewEvent Event { get; set; } = null!;

    /// <inheritdoc/>
    public override void Setup(Lifetime lifetime)
    {
        Button.Clicked += Event.Invoke;
        lifetime.Register(() => Button.Clicked -= Event.Invoke);
    }
}
