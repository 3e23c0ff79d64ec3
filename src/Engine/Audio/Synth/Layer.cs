/*
 * Renders a recipe line onto a tape: Play steps through the repetitions, PlayChorus splits each
 * into detuned voices, and Render makes the wave of one voice. A voice is brought to full scale in
 * Render, so its loudness is set only afterwards, when PlayChorus adds it to the tape. The fields
 * do not change after construction; what differs between plays comes from the note and the dice.
 */
using Engine.Audio.Recipes;

namespace Engine.Audio.Synth;

/// <summary>One line of a recipe: a source with its envelope, filters and repetitions.</summary>
sealed class Layer
{
    readonly Generator generator;
    readonly Envelope envelope;
    readonly Curve? low, high, band;
    readonly float resonance, drive, crush, level, at, pan, tremolo, depth;
    readonly int voices;
    readonly float detune, width;
    readonly int times;
    readonly Curve every;
    readonly float fall;
    readonly float[] notes;

    public Layer(RecipeLine line)
    {
        generator = new Generator(line);
        envelope = new Envelope(line);
        (low, high, band) = (line.Curve("lp"), line.Curve("hp"), line.Curve("bp"));
        resonance = line.Number("q", 0.7f);
        drive = line.Number("drive", 0);
        crush = line.Number("crush", 0);
        level = Decibels.ToLevel(line.Number("db", 0));
        at = line.Number("at", 0);
        pan = line.Number("pan", 0);
        (tremolo, depth) = (line.Number("tremolo", 0), line.Number("deep", 0.5f));
        (voices, detune, width) = (line.Count("voices", 1), line.Number("detune", 0.007f), line.Number("wide", 0));
        notes = [.. line.List("notes").Select(note => line.Read("notes", note, Quantity.Parse))];
        times = Math.Max(notes.Length, line.Count("times", 1));
        every = line.Curve("every", "100ms");
        // A factor from one repetition to the next: -6 dB gives strengths of about 1, 0.5 and
        // 0.25, and the default of 0 dB keeps them equal.
        fall = Decibels.ToLevel(line.Number("fall", 0));
    }

    /// <summary>All layers get the same rhythm, so that those with equal gaps fall together.</summary>
    public void Play(in Note note, Dice rhythm, ref Dice dice, Tape tape)
    {
        using var gaps = new Scratch(times);
        // The rhythm is a struct passed by value, so these rolls advance only this layer's copy
        // and the caller's stays as it was. The other dice are shared and move on.
        every.FillGaps(gaps.Span, ref rhythm);

        var start = at * note.Stretch;
        var strength = level;
        for (var i = 0; i < times; i++)
        {
            PlayChorus(notes.Length > 0 ? note with { Hz = notes[i] } : note, start, strength, ref dice, tape);
            start += gaps.Span[i] * note.Stretch;
            strength *= fall;
        }
    }

    void PlayChorus(in Note note, float start, float strength, ref Dice dice, Tape tape)
    {
        for (var voice = 0; voice < voices; voice++)
        {
            // Voices spread evenly from -1 to 1: three get -1, 0 and 1, and with a detune of 0.007
            // their shifts are 0.993, 1 and 1.007. A single voice stays in the middle, where the
            // formula would divide by zero.
            var place = voices == 1 ? 0 : 2f * voice / (voices - 1) - 1;
            var tuned = note with { Shift = note.Shift * (1 + detune * place) };
            using var buffer = new Scratch(envelope.Samples(note));
            Render(buffer.Span, tuned, ref dice);
            // Voices out of step add up in power, not in height, hence the root: four voices enter
            // at half strength each.
            tape.Add(buffer.Span, (int)(start * SoundClip.Rate), strength * note.Force / MathF.Sqrt(voices), Math.Clamp(pan + width * place, -1, 1));
        }
    }

    void Render(Span<float> wave, in Note note, ref Dice dice)
    {
        // Several voices start at random phases, or they would begin in step as one loud wave. A
        // single voice starts at 0 and costs no roll.
        generator.Sound(wave, note, voices > 1 ? dice.Next() : 0, envelope.Decay * note.Stretch, ref dice);
        envelope.Apply(wave, note);
        Cut(wave, high, FilterKind.High, note, ref dice);
        Cut(wave, band, FilterKind.Band, note, ref dice);
        Cut(wave, low, FilterKind.Low, note, ref dice);
        // The strength moves between 1 - depth and 1, so tremolo only ever takes away: between 0.5
        // and 1 at the default depth.
        if (tremolo > 0)
            for (var i = 0; i < wave.Length; i++)
                wave[i] *= 1 - depth * (0.5f - 0.5f * Tones.SineAt(tremolo * i / SoundClip.Rate % 1));
        // Whatever the filters took, each layer enters the mix at full scale: "db" alone sets the balance.
        Waves.Normalise(wave);
        // Drive and crush come after the scaling to full level, so their effect does not hang on
        // how much the filters left over.
        if (drive > 0)
            Shaper.Drive(wave, drive);
        if (crush > 0)
            Shaper.Crush(wave, crush);
    }

    void Cut(Span<float> wave, Curve? cutoff, FilterKind kind, in Note note, ref Dice dice)
    {
        if (cutoff == null)
            return;
        using var path = new Scratch(wave.Length);
        cutoff.Fill(path.Span, note, ref dice);
        // A soft touch is duller, not only quieter.
        var touch = kind == FilterKind.Low ? note.Shift * MathF.Sqrt(note.Force) : note.Shift;
        // The cutoff moves with the voice's shift. For a low-pass a force of 0.25 also halves it,
        // from 2000 Hz to 1000 Hz.
        if (touch != 1)
            Waves.Scale(path.Span, touch);
        Filter.Run(wave, path.Span, resonance, kind);
    }
}
