using Engine.Canvas;
using Engine.ViewBinding;

namespace Velmora.UI.CurrencyFly;

/// <summary>Lets a currency fly to an element: flyTo="counter" flyTo.secondaryKey="{currency}".</summary>
[ViewAttribute("flyTo", nameof(PrimaryKey))]
public sealed class CurrencyFlyAnimationDestinationBinding : RegistryBinding
{
    /// <summary>The place.</summary>
    public Element Destination { get; set; } = null!;

    /// <inheritdoc/>
    protected override void Register(string primary, string? secondary) =>
        CurrencyFlyAnimation.RegisterDestination(new CurrencyFlyDestinationId(primary, secondary ?? CurrencyFlyAnimation.SharedKey), Destination);

    /// <inheritdoc/>
    protected override void Unregister(string primary, string? secondary) =>
        CurrencyFlyAnimation.UnregisterDestination(new CurrencyFlyDestinationId(primary, secondary ?? CurrencyFlyAnimation.SharedKey), Destination);
}
