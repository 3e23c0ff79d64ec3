using Engine.Reactive;
using Game.UI.Scripts;

namespace Game.UI.CustomBindings;

/// <summary>Raises an event of the view when its element is no longer held down: release="release".</summary>
[ViewAttribute("release", nameof(OnRelease))]
public sealed class ButtonReleaseBinder : BindingBehaviour, IAutoViewListener
{
    public CustomButton Button { get; set; } = null!;

    public ViewEvent OnRelease { get; set; } = null!;

    public override void Setup(Lifetime lifetime)
    {
        Button.OnRelease += OnRelease.Invoke;
        lifetime.Register(() => Button.OnRelease -= OnRelease.Invoke);
    }

    public void Activate() { }

    /// <summary>A popup can close under the finger. Its state hears of the release before the view leaves it.</summary>
    public void Deactivate() => Button.LetGo();
}
