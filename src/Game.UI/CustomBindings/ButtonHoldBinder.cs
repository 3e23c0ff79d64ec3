using Engine.Reactive;
using Game.UI.Scripts;

namespace Game.UI.CustomBindings;

/// <summary>Raises an event of the view again and again while its element is held down: hold="hold" hold.isWanted="{can_hold}".</summary>
[ViewAttribute("hold", nameof(OnHold))]
public sealed class ButtonHoldBinder : BindingBehaviour
{
    public CustomButton Button { get; set; } = null!;

    public ViewEvent OnHold { get; set; } = null!;

    /// <summary>Whether holding does anything. Where it doesn't, a long press is a click like any other.</summary>
    public ViewVariableBool? IsWanted { get; set; }

    public override void Setup(Lifetime lifetime)
    {
        Button.OnHold += Raise;
        lifetime.Register(() => Button.OnHold -= Raise);
    }

    void Raise()
    {
        if (IsWanted is { Value: false })
            return;
        Button.TakeClick();
        OnHold.Invoke();
    }
}
