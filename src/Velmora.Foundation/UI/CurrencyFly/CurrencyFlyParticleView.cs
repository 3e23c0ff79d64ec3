using Engine.ViewBinding;

namespace Velmora.UI.CurrencyFly;

/// <summary>A particle of a currency. Its file has a text named "currency" for the picture, and a sequence that brings it home to its own place, which is the destination.</summary>
public sealed class CurrencyFlyParticleView : ViewContext
{
    /// <inheritdoc/>
    public override int VariablesCount => 0;

    /// <inheritdoc/>
    public override ViewVariable GetVariable(int index) => throw new ArgumentOutOfRangeException(nameof(index));
}
