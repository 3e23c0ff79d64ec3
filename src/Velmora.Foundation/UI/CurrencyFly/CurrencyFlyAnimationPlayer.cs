using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Sequences;
using Engine.Hosting;
using Engine.Tasks;
using Engine.ViewBinding;
using Velmora.Sounds;

namespace Velmora.UI.CurrencyFly;

/// <summary>One flight of a currency. The particle's view has a sequence that brings it home to its own place, which is the destination, and perhaps a text named "currency" for the picture.</summary>
public sealed class CurrencyFlyAnimationPlayer
{
    readonly CurrencyFlySourceInfo source;
    readonly Element destination;
    readonly string currencyKey;
    readonly ViewAsset particle;
    IReadOnlyList<IDisposable?>? shares;

    internal CurrencyFlyAnimationPlayer(
        CurrencyFlySourceInfo source, Element destination, string currencyKey, ViewAsset particle, IReadOnlyList<IDisposable?> shares) =>
        (this.source, this.destination, this.currencyKey, this.particle, this.shares) = (source, destination, currencyKey, particle, shares);

    /// <summary>Seconds between two particles.</summary>
    public float SpawnInterval { get; init; } = 0.07f;

    /// <summary>Lets the particles fly, after a delay in seconds. The task ends when the last one has arrived.</summary>
    public async Task Play(float delay = 0)
    {
        if (shares is not { } flying)
        {
            Log.Error("CurrencyFlyAnimationPlayer cannot be player multiple times");
            return;
        }
        shares = null;
        await Wait.RealSeconds(delay);
        InterfaceSounds.Play("coins_fly");
        await Task.WhenAll(flying.Select((share, index) => PlayParticle(index, share)));
    }

    /// <summary>Does the same without anyone waiting for it.</summary>
    public void PlayAndForget(float delay = 0) => Play(delay).Forget();

    async Task PlayParticle(int index, IDisposable? share)
    {
        using var _ = share;
        await Wait.RealSeconds(SpawnInterval * index);
        if (destination.IsDestroyed)
            return;
        var flying = Launch();
        if (flying.Get<AnimationSequence>() is { } sequence)
        {
            var arrival = new Completion();
            sequence.PlayForward(onFinished: arrival.Set);
            await arrival;
            InterfaceSounds.Play("coin_land");
        }
        else
            Log.Error($"The particle of '{currencyKey}' has no sequence, so it can't fly");
        flying.Destroy();
    }

    // It begins as large as the currency was at the source.
    Element Launch()
    {
        var flying = destination.Add(particle.Create(), 0);
        (flying.Width, flying.Height) = (Extent.Full, Extent.Full);
        flying.Shift = destination.FromCanvas(source.Position) - destination.Frame.Size / 2;
        flying.Scale = source.Size / Vector2.Max(destination.Frame.Size, Vector2.One);
        (flying.Find("currency") as Text)?.SetContent($"<sprite name={currencyKey}>");
        return flying;
    }
}
