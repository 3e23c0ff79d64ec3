using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Sequences;
using Game.Domain.Definitions;
using Velmora.Numerics;
using Velmora.Sounds;

namespace Game.UI.Views.Summons;

public interface ISummonDropState
{
    BigDouble Amount { get; }

    bool IsSoloView { get; }

    /// <summary>A hero, a currency or an item.</summary>
    string DropKey { get; }

    string ItemRarity { get; }

    bool IsRare { get; }

    bool IsWishlisted { get; }

    bool IsCopy { get; }

    /// <summary>Seconds that the card had to wait when it was made.</summary>
    float Delay { get; }

    /// <summary>Seconds that it still has to wait.</summary>
    float GetDelay { get; }

    void NotifyAppear();
}

public sealed class SummonDropView : AutoView<ISummonDropState>
{
    const float SoloScale = 1.6f;

    // Its first step waits until it is the card's turn; later ones raise "appear" and "land".
    [ViewPart] readonly AnimationSequence flight;
    [ViewPart] readonly AnimationSequence endAnimation;
    [ViewPart] readonly AnimationSequence rareEndAnimation;

    // What surrounds a rare card on its way, and what its landing throws up.
    [ViewPart] readonly Element particle;
    [ViewPart] readonly Element slamParticle;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("drop_key", () => State.DropKey, "Bucks"),
        this.Variable("amount", () => State.Amount, 25),
        this.Variable("item_rarity", () => State.ItemRarity, ItemsRarity.Common),
        this.Variable("is_rare", () => State.IsRare),
        this.Variable("is_wishlisted", () => State.IsWishlisted),
        this.Variable("is_copy", () => State.IsCopy),
        this.Variable("delay", () => State.Delay),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("appear", () => State.NotifyAppear()),
        this.Event("land", Land),
    ];

    /// <summary>Ends the flight of the card at once.</summary>
    public void Hurry() => flight.Complete();

    AnimationSequence End => State.IsRare ? rareEndAnimation : endAnimation;

    protected override void Activate()
    {
        base.Activate();
        Element.Scale = new Vector2(State.IsSoloView ? SoloScale : 1);
        End.Rewind();
        particle.IsShown = State.IsRare;
        slamParticle.IsShown = false;
        ((WaitStep)flight.Steps[0]).Interval = State.GetDelay;
        flight.PlayForward();
    }

    void Land()
    {
        slamParticle.IsShown = State.IsRare;
        InterfaceSounds.Play(State.IsRare ? "summon_rare" : "summon_card");
        End.PlayForward();
    }
}
