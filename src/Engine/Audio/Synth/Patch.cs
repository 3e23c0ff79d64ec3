using Engine.Audio.Recipes;

namespace Engine.Audio.Synth;

/// <summary>Layers and what happens to their sum: an effect, or an instrument that plays one note at a time.</summary>
sealed class Patch
{
    // Samples in which the end of a loop fades into its beginning.
    const int LoopJoint = SoundClip.Rate / 4;

    readonly Layer[] layers;
    readonly Finish finish;

    public Patch(IReadOnlyList<RecipeLine> lines)
    {
        // A relative may bring a "mix" of its own; the last one counts.
        finish = new Finish(lines.LastOrDefault(line => line.Word == "mix"));
        RecipeLine[] sources = [.. lines.Where(line => line.Word != "mix")];
        layers = Array.ConvertAll(sources, line => new Layer(line));
        HasNotes = Array.Exists(sources, NamesNote);
        Text = string.Join('\n', lines.Select(line => line.Text));
        foreach (var line in lines)
            line.Finish();
    }

    /// <summary>The lines as they are written.</summary>
    public string Text { get; }

    /// <summary>Whether it sounds notes such as C5, and not only pitches in Hz.</summary>
    public bool HasNotes { get; }

    public Tape Play(in Note note, Dice dice)
    {
        var tape = Lay(note, dice);
        finish.Apply(tape);
        return tape;
    }

    /// <summary>A sound whose end leads into its beginning. It stands on the tape twice; the second time, filters and rooms remember the first.</summary>
    public Tape PlayLoop(in Note note, Dice dice)
    {
        var tape = Lay(note, dice);
        tape.Close(LoopJoint);
        tape.Repeat();
        var length = tape.Length;
        finish.Apply(tape);
        tape.Cut(length); // a room has added its echo, which the loop holds already
        return tape;
    }

    Tape Lay(in Note note, Dice dice)
    {
        var tape = new Tape();
        var rhythm = dice;
        foreach (var layer in layers)
            layer.Play(note, rhythm, ref dice, tape);
        return tape;
    }

    static bool NamesNote(RecipeLine line) => line.List("notes").Append(line.Setting("hz", "")).Any(pitch => pitch is [>= 'A' and <= 'G', ..]);
}
