/*
 * Checks how an amount of currency is split into particles, flown from a source to a destination
 * and released on arrival. The constructor sets a static hook that notes each particle's share in
 * held and returns a Share, whose disposal takes one entry out again. So held tells what was
 * handed out right after Prepare, and what is still on its way during a flight.
 */
using Velmora.Numerics;
using Velmora.UI.CurrencyFly;

namespace Velmora.Foundation.Tests.UI;

public sealed class CurrencyFlyTests : IDisposable
{
    static readonly CurrencyFlySourceId Reward = new("reward");
    /// <summary>
    /// The second key equals the chest's first owner, to which the counter's secondaryKey is bound.
    /// </summary>
    static readonly CurrencyFlyDestinationId Counter = new("counter", "vera");

    readonly List<string> held = [];

    // The view is its own particle: everything flies home in 0.3 seconds.
    readonly PlayedView played = new("""
        <sequence name="fly"><moveTo seconds="0.3"/></sequence>
        <box name="reward" at="b" size="50" flyFrom="reward"/>
        <box name="counter" at="t" size="100" flyTo="counter" flyTo.secondaryKey="{owner}"/>
        """);

    public CurrencyFlyTests() => CurrencyFlyAnimation.CreateDelayedVisualization = (_, amount) =>
    {
        held.Add(amount.ToString());
        return new Share(held);
    };

    public void Dispose()
    {
        // The view goes first, then the static state of the animations, which would otherwise
        // outlive this test.
        played.Dispose();
        CurrencyFlyAnimation.Clear();
    }

    [Theory]
    [InlineData(25, "7 2 2 2 2 2 2 2 2 2")]
    [InlineData(3, "1 1 1")]
    [InlineData(123456, "12345.6 12345.6 12345.6 12345.6 12345.6 12345.6 12345.6 12345.6 12345.6 12345.6")]
    [InlineData(0, "")]
    public void An_amount_is_shared_among_the_particles(double amount, string shares)
    {
        Prepare(amount);
        // There are at most ten particles, and the first takes what whole shares leave over: 25
        // gives ten times 2, and the remaining 5 make the first one 7.
        Assert.Equal(shares, string.Join(' ', held));
    }

    [Fact]
    public void Particles_fly_from_the_reward_to_the_counter_one_after_the_other()
    {
        var player = Prepare(2);
        var flight = player.Play(delay: 0.1f);
        played.Wait(0.15);
        var particle = Assert.Single(played["counter"].Children);
        Assert.InRange(particle.Shift.Y, -600, -300); // it left from below
        Assert.Equal(0.5f, particle.Scale.X);

        // Now 0.47 seconds in: the first particle, off at 0.1 and 0.3 seconds on its way, has
        // landed, and the second has not.
        played.Wait(0.32);
        Assert.Equal(["1"], held);
        played.Wait(0.1);
        Assert.Empty(held);
        Assert.Empty(played["counter"].Children);
        Assert.True(flight.IsCompletedSuccessfully);

        // A player serves for one flight; the second attempt is logged as an error.
        player.PlayAndForget();
        Assert.Equal(["CurrencyFlyAnimationPlayer cannot be player multiple times"], played.Errors);
    }

    [Fact]
    public void A_reward_that_is_gone_is_remembered_but_a_counter_must_be_there()
    {
        played["reward"].IsShown = false;
        Assert.NotNull(Prepare(1).Destination);
        Assert.Empty(played.Errors);

        played["counter"].IsShown = false;
        Assert.Null(Prepare(1).Destination);
        Assert.Equal(["No destination found for CurrencyFlyAnimation: destinationId = counter - vera"], played.Errors);
    }

    CurrencyFlyAnimation.Simple Prepare(BigDouble amount) =>
        CurrencyFlyAnimation.CreatePlayer(Reward, Counter, "Gems", amount, new CurrencyFlyAnimation.Simple(played.Asset));

    sealed class Share(List<string> held) : IDisposable
    {
        /// <summary>
        /// Removes the oldest entry, whichever share is disposed.
        /// </summary>
        public void Dispose() => held.RemoveAt(0);
    }
}
