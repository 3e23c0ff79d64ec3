using Engine.Canvas;
using Engine.ViewBinding;

namespace Velmora.UI.CurrencyFly;

/// <summary>Lets a currency fly from an element: flyFrom="reward" flyFrom.secondaryKey="{currency}".</summary>
[ViewAttribute("flyFrom", nameof(PrimaryKey))]
public sealed class CurrencyFlyAnimationSourceBinding : RegistryBinding
{
    /// <summary>The place.</summary>
    public Element Source { get; set; } = null!;

    /// <inheritdoc/>
    protected override void Register(string primary, string? secondary) =>
        CurrencyFlyAnimation.RegisterSource(new CurrencyFlySourceId(primary, secondary ?? CurrencyFlyAnimation.SharedKey), Source);

    /// <inheritdoc/>
    protected override void Unregister(string primary, string? secondary) =>
        CurrencyFlyAnimation.UnregisterSource(new CurrencyFlySourceId(primary, secondary ?? CurrencyFlyAnimation.SharedKey), Source);
}
