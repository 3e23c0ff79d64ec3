/*
 * Makes the raw wave of one voice from the source that a recipe line names. The constructor reads
 * and checks the settings; Sound then writes a frequency for each sample, applies detuning and
 * vibrato to it, and hands it to the chosen source. Rolls come from the caller's dice in a fixed
 * order, so an added or moved roll changes every later one and with it the sounds that a seed
 * gives.
 */
using Engine.Audio.Recipes;

namespace Engine.Audio.Synth;

/// <summary>The raw wave of a layer, before its envelope and filters.</summary>
sealed class Generator
{
    /// <summary>
    /// A name added here needs its own case in Sound. Otherwise it falls through to Bodies, which
    /// looks it up among its materials and throws.
    /// </summary>
    static readonly string[] Names = ["sine", "triangle", "saw", "square", "noise", "pink", "brown", "string", "voice", .. Bodies.Names];

    // Vibrato comes in after the note has begun, as a player would do it.
    const float VibratoDelay = 0.27f;

    readonly string source;
    readonly Curve pitch;
    readonly Curve? depth;
    readonly float ratio, width, brightness, breath, rasp, size, vibrato, wobble;
    readonly string vowels;

    public Generator(RecipeLine line)
    {
        source = line.Word;
        if (!Names.Contains(source))
            throw line.Fault($"there is no source '{source}'; there are {string.Join(", ", Names)}");
        // By default the pitch is the note itself, held to the end.
        pitch = line.Curve("hz", "x1");
        (ratio, depth) = (line.Number("fm", 0), line.Curve("depth"));
        // True when just one of the two is given. Only "sine" makes use of them.
        if (ratio > 0 != (depth != null))
            throw line.Fault("fm and depth belong together");
        width = line.Number("width", 0.5f);
        brightness = line.Number("bright", 0.6f);
        vowels = line.Read("say", line.Setting("say", "h"), Throat.Check);
        (breath, rasp, size) = (line.Number("breath", 0.15f), line.Number("rasp", 0.2f), line.Number("size", 1));
        (vibrato, wobble) = (line.Number("vibrato", 0), line.Number("wobble", 0.01f));
    }

    /// <summary>Fills a wave. Some sources need to know how long they ring.</summary>
    public void Sound(Span<float> wave, in Note note, float phase, float seconds, ref Dice dice)
    {
        using var path = new Scratch(wave.Length);
        var hz = path.Span;
        pitch.Fill(hz, note, ref dice);
        if (note.Shift != 1)
            Waves.Scale(hz, note.Shift);
        if (vibrato > 0)
            Waver(hz, dice.Next());

        switch (source)
        {
            case "sine" when depth != null:
                using (var push = new Scratch(wave.Length))
                {
                    depth.Fill(push.Span, note, ref dice);
                    Tones.Modulated(wave, hz, ratio, push.Span, phase);
                }
                break;
            case "sine": Tones.Sine(wave, hz, phase); break;
            case "triangle": Tones.Triangle(wave, hz, phase); break;
            case "saw": Tones.Saw(wave, hz, phase); break;
            case "square": Tones.Pulse(wave, hz, width, phase); break;
            case "noise": Noises.White(wave, ref dice); break;
            case "pink": Noises.Pink(wave, ref dice); break;
            case "brown": Noises.Brown(wave, ref dice); break;
            // A plucked string, like the struck bodies below, takes its pitch from the first
            // sample alone, so a glide in "hz" does not bend it.
            case "string": Strings.Pluck(wave, hz[0], seconds, brightness * note.Force, ref dice); break;
            case "voice": Throat.Speak(wave, hz, vowels, breath, rasp, size, ref dice); break;
            // Force is squeezed into the range from 0.5 to 1, so a soft blow keeps some overtones:
            // 0.5 becomes 0.75, and the third partial is then weakened by 0.75 * 0.75 = 0.56.
            default: Bodies.Strike(wave, source, hz[0], seconds, 0.5f + 0.5f * note.Force, ref dice); break;
        }
    }

    void Waver(Span<float> hz, float phase)
    {
        for (var i = 0; i < hz.Length; i++)
        {
            var seconds = (float)i / SoundClip.Rate;
            // The swing grows from nothing, so the first sample keeps its pitch. With a wobble of
            // 0.01, 440 Hz moves by 2.2 Hz each way after 0.135 s and by 4.4 Hz from 0.27 s on.
            hz[i] *= 1 + wobble * MathF.Min(1, seconds / VibratoDelay) * Tones.SineAt((phase + vibrato * seconds) % 1);
        }
    }
}
