using Engine.Canvas;

namespace Velmora.UI.CurrencyFly;

/// <summary>Knows how a currency flies. <see cref="CurrencyFlyAnimation.CreatePlayer"/> tells it what flies from where to where.</summary>
public interface ICurrencyFlyAnimationPlayer
{
    /// <summary>How many particles fly.</summary>
    int ParticleCount { get; set; }

    /// <summary>The currency.</summary>
    string CurrencyKey { get; set; }

    /// <summary>Where the flight begins.</summary>
    CurrencyFlySourceInfo Source { get; set; }

    /// <summary>Where it ends; nothing before the player is ready and after it has played.</summary>
    Element? Destination { get; set; }

    /// <summary>What each particle carries, to be disposed when it arrives; nothing before the player is ready and after it has played.</summary>
    IReadOnlyList<IDisposable>? DelayedVisualizations { get; set; }

    /// <summary>Runs once when everything is set.</summary>
    void Setup();

    /// <summary>Lets one particle fly. The task ends when it has arrived.</summary>
    Task PlayParticle(int index);
}
