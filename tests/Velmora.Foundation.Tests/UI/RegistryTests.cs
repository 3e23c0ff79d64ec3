/*
 * Checks the static registries through which code reaches parts of views by key: sequences to
 * play, named targets to fly to, and signs of a tutorial. Elements enter under a key and an
 * optional secondary key, which may be bound to the chest's owner and then changes with it. The
 * tests call the registry, let PlayedView run for a while and look at rotations, positions,
 * visibility and errors. Returned tasks show when the sequences are over.
 */
using System.Numerics;
using Velmora.UI.AnimationSequencer;
using Velmora.UI.Tutorials;

namespace Velmora.Foundation.Tests.UI;

public class RegistryTests
{
    /// <summary>
    /// The first card follows the owner, "vera" at the start, and turns for 0.5 seconds; the second
    /// is always "otto" and takes a full second.
    /// </summary>
    const string Cards = """
        <box name="first" sequenceKey="lift" sequenceKey.secondaryKey="{owner}">
          <sequence name="one"><tween seconds="0.5" rotation="0 90"/></sequence>
        </box>
        <box name="second" sequenceKey="lift" sequenceKey.secondaryKey="otto">
          <sequence name="two"><tween seconds="1" rotation="0 90"/></sequence>
        </box>
        """;

    [Fact]
    public void Code_plays_sequences_of_views_by_their_keys_and_waits_for_the_last_one()
    {
        using var played = new PlayedView(Cards);
        var single = AnimationSequencerGlobal.PlayForward("lift", "vera");
        Assert.False(single.IsCompleted);
        played.Wait(0.6);
        Assert.True(single.IsCompletedSuccessfully);
        Assert.Equal((90f, 0f), (played["first"].Rotation, played["second"].Rotation));

        // Both have the same keys now.
        played.Chest.Owner.Value = "otto";
        // The new owner reaches the key of the first card with this frame.
        played.Frame();
        var both = AnimationSequencerGlobal.Play("lift", "otto");
        played.Wait(0.6);
        // After 0.6 seconds the short sequence is over but the long one is not, and the task waits
        // for both.
        Assert.False(both.IsCompleted);
        played.Wait(0.6);
        Assert.True(both.IsCompletedSuccessfully);

        // A key without sequences gives a task that is already completed, and an error in the log
        // instead of an exception.
        Assert.True(AnimationSequencerGlobal.Play("lift", "vera").IsCompletedSuccessfully);
        Assert.Equal(["Failed to play animation sequencer (lift, vera): no sequencers found"], played.Errors);
    }

    [Fact]
    public void Several_keys_play_side_by_side_or_one_after_the_other()
    {
        using var played = new PlayedView(Cards);
        var parallel = AnimationSequencerGlobal.PlayAllParallel("lift", ["vera", "otto"]);
        played.Wait(0.3);
        // Both are under way after 0.3 seconds, the first at twice the speed of the second.
        Assert.True(played["first"].Rotation > 30 && played["second"].Rotation > 15);
        played.Wait(0.9);
        Assert.True(parallel.IsCompletedSuccessfully);

        // Rewinding needs no frames: the task is complete and the cards are back at once.
        Assert.True(AnimationSequencerGlobal.RewindAll("lift", ["vera", "otto"]).IsCompletedSuccessfully);
        Assert.Equal((0f, 0f), (played["first"].Rotation, played["second"].Rotation));

        AnimationSequencerGlobal.PlayAllSequenced("lift", ["vera", "otto"]);
        played.Wait(0.4);
        // The first card still has 0.1 seconds to go, so the second has not begun. Both together
        // take 1.5 seconds, and 1.6 have passed at the end.
        Assert.Equal(0, played["second"].Rotation);
        played.Wait(1.2);
        Assert.Equal((90f, 90f), (played["first"].Rotation, played["second"].Rotation));
    }

    [Fact]
    public void Nobody_waits_for_a_view_that_goes_away_and_it_is_not_played_until_it_comes_back()
    {
        using var played = new PlayedView(Cards);
        var playing = AnimationSequencerGlobal.Play("lift", "vera");
        played.Frame();
        played.Show(null);
        played.Frame();
        // The task completes when the view goes, though the turn was far from done; otherwise a
        // caller would wait forever.
        Assert.True(playing.IsCompletedSuccessfully);

        // Nothing is registered now, which logs the one error.
        AnimationSequencerGlobal.Play("lift", "vera");
        Assert.Single(played.Errors);

        // Show plays a frame, after which the card can be found by its key again.
        played.Show(played.Chest);
        AnimationSequencerGlobal.Complete("lift", "vera");
        // Completing jumps to the end of the sequence without any time passing.
        Assert.Equal(90, played["first"].Rotation);
        Assert.Single(played.Errors);
    }

    [Fact]
    public void Something_flies_to_a_named_target_and_home_again()
    {
        using var played = new PlayedView("""
            <AnimationSequencerNamedTargets targets="slot"/>
            <box at="tl 0 100" size="100 50"> <box name="slot" at="tl" size="20"/> </box>
            <box name="card" at="br" size="20" sequenceKey="fly"> <sequence name="fly"><moveTo namedTarget="slot" seconds="0.2"/></sequence> </box>
            <box sequenceKey="return"> <sequence name="return"><moveTo element="card" seconds="0.2"/></sequence> </box>
            """);
        var (card, slot) = (played["card"], played["slot"]);
        // These sequences have no secondary key, hence the null.
        AnimationSequencerGlobal.Play("fly", null);
        played.Wait(0.3);
        // Card and slot have different parents, so their corners are compared in canvas
        // coordinates.
        Assert.Equal(Corner(slot), Corner(card));

        AnimationSequencerGlobal.Play("return", null);
        played.Wait(0.3);
        // Home is where the layout puts the card, that is, with no shift.
        Assert.Equal(Vector2.Zero, card.Shift);

        static Vector2 Corner(Engine.Canvas.Element element) => Vector2.Round(Vector2.Transform(Vector2.Zero, element.ToCanvas));
    }

    [Fact]
    public void The_signs_of_a_tutorial_appear_and_vanish_by_their_keys()
    {
        using var played = new PlayedView("""
            <box name="first" tutorial="chest" tutorial.secondaryKey="{owner}"/>
            <box name="second" tutorial="chest" tutorial.secondaryKey="vera"/>
            """);
        Assert.Equal((false, false), Seen());
        TutorialObjectGlobal.Enable("chest", "vera");
        // Both boxes answer to "vera" here, one through the owner and one by its fixed key.
        Assert.Equal((true, true), Seen());
        TutorialObjectGlobal.Disable("chest", "vera");
        Assert.Equal((false, false), Seen());

        played.Chest.Owner.Value = "otto";
        played.Frame();
        TutorialObjectGlobal.Enable("chest", "otto");
        Assert.Equal((true, false), Seen());
        // With the owner changed this reaches the second box alone, so the first remains the sign
        // that is shown.
        TutorialObjectGlobal.Disable("chest", "vera");
        Assert.Same(played["first"], TutorialObjectGlobal.Shown);

        played.Show(null);
        TutorialObjectGlobal.Disable("chest", "otto");
        // Disabling a key that no view holds is an error; the earlier call for the second box,
        // which was hidden but present, logged none.
        Assert.Equal(["Failed to disable tutorial object (chest, otto): no found"], played.Errors);

        (bool, bool) Seen() => (played["first"].IsShown, played["second"].IsShown);
    }
}
