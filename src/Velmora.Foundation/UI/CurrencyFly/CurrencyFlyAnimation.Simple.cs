/*
 * Flies a currency as separate particles, each a new view inside the destination element.
 * CurrencyFlyAnimation.CreatePlayer fills the properties, then the Play extension starts
 * PlayParticle for all indexes together, and the wait inside staggers them. Play sets
 * DelayedVisualizations and Destination to null at the end, so another flight needs CreatePlayer
 * again.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Sequences;
using Engine.Hosting;
using Engine.Tasks;
using Engine.ViewBinding;
using Velmora.Sounds;

namespace Velmora.UI.CurrencyFly;

public static partial class CurrencyFlyAnimation
{
    /// <summary>Sends one particle after the other.</summary>
    public sealed class Simple(ViewAsset particlePrefab, float spawnInterval = 0.07f) : ICurrencyFlyAnimationPlayer
    {
        /// <summary>The view of the usual particle.</summary>
        public const string UsualParticle = "ui/Effects/CurrencyFly Particle";

        /// <summary>Sends the usual particles.</summary>
        public Simple(AssetStore assets) : this(assets.Load<ViewAsset>(UsualParticle)) { }

        /// <inheritdoc/>
        public int ParticleCount { get; set; }

        /// <inheritdoc/>
        public string CurrencyKey { get; set; } = "";

        /// <inheritdoc/>
        public CurrencyFlySourceInfo Source { get; set; }

        /// <inheritdoc/>
        public Element? Destination { get; set; }

        /// <inheritdoc/>
        public IReadOnlyList<IDisposable>? DelayedVisualizations { get; set; }

        /// <inheritdoc/>
        public void Setup() { }

        /// <inheritdoc/>
        public async Task PlayParticle(int index)
        {
            // Taken before the first wait and disposed on every way out, so the share is released
            // even if the destination is gone and nothing flies.
            using var carried = DelayedVisualizations![index];
            await Wait.Seconds(spawnInterval * index);
            if (Destination is not { IsDestroyed: false } destination)
                return;
            if (index == 0)
                InterfaceSounds.Play("coins_fly");
            var flying = Launch(destination);
            if (flying.Get<AnimationSequence>() is { } sequence)
            {
                var arrival = new Completion();
                sequence.PlayForward(onFinished: arrival.Set);
                await arrival;
            }
            else
                Log.Error($"Prefab '{flying.Name}' does not contains AnimationSequencerController component");
            flying.Destroy();
        }

        // It begins as large as the currency was at the source.
        Element Launch(Element destination)
        {
            var flying = destination.Add(particlePrefab.Create(), 0);
            (flying.Width, flying.Height) = (Extent.Full, Extent.Full);
            // Measured from the destination's middle: a source at (150, 40) in a destination of
            // 100 by 60 gives (100, 10).
            flying.Shift = destination.FromCanvas(Source.Position) - destination.Frame.Size / 2;
            // The particle fills the destination, so a source 50 wide over a destination 100 wide
            // gives 0.5. The lower bound of one avoids dividing by a zero size.
            flying.Scale = Source.Size / Vector2.Max(destination.Frame.Size, Vector2.One);
            (flying.Find("currency") as Text)?.SetContent($"<sprite name={CurrencyKey}>");
            return flying;
        }
    }
}
