using Engine.Canvas.Sequences;
using Engine.Hosting;
using Engine.Tasks;

namespace Velmora.UI.AnimationSequencer;

/// <summary>Plays sequences of views by their keys. The first key names the animation, the second one the hero, tab or the like that it belongs to.</summary>
/// <remarks>Several sequences may share their keys: they play together, and the task ends with the last of them.</remarks>
public static class AnimationSequencerGlobal
{
    static readonly KeyedRegistry<(string, string?), AnimationSequence> Sequences = new();

    static readonly Order RewindCall = static (sequence, _, onFinished) =>
    {
        sequence.Rewind();
        onFinished();
    };

    static readonly Order CompleteCall = static (sequence, _, onFinished) =>
    {
        sequence.Complete();
        onFinished();
    };

    static readonly Order ClearPlayingSequenceCall = static (sequence, _, onFinished) =>
    {
        sequence.ClearPlayingSequence();
        onFinished();
    };

    static readonly Order PlayCall = static (sequence, _, onFinished) => sequence.Play(onFinished);

    static readonly Order PlayForwardCall = static (sequence, resetFirst, onFinished) => sequence.PlayForward(resetFirst, onFinished);

    static readonly Order PlayBackwardsCall = static (sequence, completeFirst, onFinished) => sequence.PlayBackwards(completeFirst, onFinished);

    // The flag says whether play goes to the start, or to the end when it runs backwards, before it begins.
    delegate void Order(AnimationSequence sequence, bool flag, Action onFinished);

    /// <summary>Puts a sequence under two keys.</summary>
    public static void Register(string primary, string? secondary, AnimationSequence controller) => Sequences.Add((primary, secondary), controller);

    /// <summary>Takes a sequence away from its keys, if it is there.</summary>
    public static void Unregister(string primary, string? secondary, AnimationSequence controller) => Sequences.Remove((primary, secondary), controller);

    /// <summary>Forgets all sequences, when a game has ended.</summary>
    public static void Clear() => Sequences.Clear();

    /// <summary>Puts everything back to how it is at the beginning.</summary>
    public static Task Rewind(string primary, string? secondary) => PlayInternal(primary, secondary, RewindCall);

    /// <summary>Puts the sequences of several second keys back to their beginning, one after the other.</summary>
    public static Task RewindAll(string primary, IEnumerable<string> secondary) => PlayInternalSequenced(primary, secondary, RewindCall);

    /// <summary>Goes to the end at once.</summary>
    public static Task Complete(string primary, string? secondary) => PlayInternal(primary, secondary, CompleteCall);

    /// <summary>Completes the sequences of several second keys, one after the other.</summary>
    public static Task CompleteAll(string primary, IEnumerable<string> secondary) => PlayInternalSequenced(primary, secondary, CompleteCall);

    /// <summary>Stops where it is.</summary>
    public static Task ClearPlayingSequence(string primary, string? secondary) => PlayInternal(primary, secondary, ClearPlayingSequenceCall);

    /// <summary>Stops the sequences of several second keys, one after the other.</summary>
    public static Task ClearPlayingSequenceAll(string primary, IEnumerable<string> secondary) =>
        PlayInternalSequenced(primary, secondary, ClearPlayingSequenceCall);

    /// <summary>Plays from the beginning.</summary>
    public static Task Play(string primary, string? secondary) => PlayInternal(primary, secondary, PlayCall);

    /// <summary>Plays the sequences of several second keys at once.</summary>
    public static Task PlayAllParallel(string primary, IEnumerable<string> secondary) => PlayInternalParallel(primary, secondary, PlayCall);

    /// <summary>Plays the sequences of several second keys, each after the one before.</summary>
    public static Task PlayAllSequenced(string primary, IEnumerable<string> secondary) => PlayInternalSequenced(primary, secondary, PlayCall);

    /// <summary>Plays from the beginning, or from where it is.</summary>
    public static Task PlayForward(string primary, string? secondary, bool resetFirst = true) =>
        PlayInternal(primary, secondary, PlayForwardCall, resetFirst);

    /// <summary>Plays the sequences of several second keys at once, from the beginning or from where they are.</summary>
    public static Task PlayAllForwardParallel(string primary, IEnumerable<string> secondary, bool resetFirst = true) =>
        PlayInternalParallel(primary, secondary, PlayForwardCall, resetFirst);

    /// <summary>Plays the sequences of several second keys, each after the one before, from the beginning or from where they are.</summary>
    public static Task PlayAllForwardSequenced(string primary, IEnumerable<string> secondary, bool resetFirst = true) =>
        PlayInternalSequenced(primary, secondary, PlayForwardCall, resetFirst);

    /// <summary>Plays backwards from the end, or from where it is.</summary>
    public static Task PlayBackwards(string primary, string? secondary, bool completeFirst = true) =>
        PlayInternal(primary, secondary, PlayBackwardsCall, completeFirst);

    /// <summary>Plays the sequences of several second keys backwards at once, from the end or from where they are.</summary>
    public static Task PlayAllBackwardsParallel(string primary, IEnumerable<string> secondary, bool completeFirst = true) =>
        PlayInternalParallel(primary, secondary, PlayBackwardsCall, completeFirst);

    /// <summary>Plays the sequences of several second keys backwards, each after the one before, from the end or from where they are.</summary>
    public static Task PlayAllBackwardsSequenced(string primary, IEnumerable<string> secondary, bool completeFirst = true) =>
        PlayInternalSequenced(primary, secondary, PlayBackwardsCall, completeFirst);

    static async Task PlayInternal(string primary, string? secondary, Order order, bool flag = true)
    {
        // A copy, because a sequence may run code that registers others.
        AnimationSequence[] sequences = [.. Sequences[(primary, secondary)]];
        if (sequences.Length == 0)
            Log.Error($"Failed to play animation sequencer ({primary}, {secondary}): no sequencers found");

        var running = sequences.Length;
        foreach (var sequence in sequences)
            order(sequence, flag, () => running--);
        if (running > 0)
            await Wait.Until(() => running == 0);
    }

    static Task PlayInternalParallel(string primary, IEnumerable<string> secondary, Order order, bool flag = true) =>
        Task.WhenAll(secondary.Select(key => PlayInternal(primary, key, order, flag)));

    static async Task PlayInternalSequenced(string primary, IEnumerable<string> secondary, Order order, bool flag = true)
    {
        foreach (var key in secondary)
            await PlayInternal(primary, key, order, flag);
    }
}
