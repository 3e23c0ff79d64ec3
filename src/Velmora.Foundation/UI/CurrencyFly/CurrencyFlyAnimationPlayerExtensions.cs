using Engine.Hosting;
using Engine.Tasks;

namespace Velmora.UI.CurrencyFly;

/// <summary>Plays flights of currencies.</summary>
public static class CurrencyFlyAnimationPlayerExtensions
{
    /// <summary>Lets the particles fly, after a delay in seconds. The task ends when the last one has arrived.</summary>
    public static async Task Play(this ICurrencyFlyAnimationPlayer player, float delay = 0)
    {
        if (player.DelayedVisualizations == null)
        {
            Log.Error("CurrencyFlyAnimationPlayer cannot be player multiple times");
            return;
        }
        await Wait.Seconds(delay);
        await Task.WhenAll(Enumerable.Range(0, player.ParticleCount).Select(player.PlayParticle));
        (player.DelayedVisualizations, player.Destination) = (null, null);
    }

    /// <summary>Lets the particles fly without anyone waiting for them.</summary>
    public static void PlayAndForget(this ICurrencyFlyAnimationPlayer player, float delay = 0) => player.Play(delay).Forget();
}
