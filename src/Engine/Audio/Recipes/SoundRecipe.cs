/*
 * Turns an effect's header and layers into finished recordings, one for each variant. The
 * constructor reads the settings and then calls Finish on the header, so "from" must have been
 * read before, as RecipeBook does when it gathers inherited lines. Render works out the variant's
 * pitch, has the patch play one note onto a tape, takes a recording from it and sets its loudness
 * before it limits the peaks.
 */
using Engine.Audio.Synth;

namespace Engine.Audio.Recipes;

/// <summary>An effect: its header, its layers, and what happens to their sum.</summary>
sealed class SoundRecipe : IRecipe
{
    // One decibel under full scale.
    const float Ceiling = 0.89f;

    // What is 66 dB below the peak at the end of a sound is left out.
    const float Silence = 0.0005f;

    const int LastRamp = 400;

    // Notes that are further off are sour beside the music.
    const float Purity = 0.002f;

    readonly string name;
    readonly SoundCategory category;
    readonly Patch patch;
    readonly float level, shift, stretch;
    readonly float[] climb;

    public SoundRecipe(RecipeLine header, IReadOnlyList<RecipeLine> lines, SoundCategory category)
    {
        name = header.Name;
        this.category = category;
        climb = [.. header.List("climb").Select(step => header.Read("climb", step, Quantity.Parse))];
        // With climb, "variants" is not asked for, so Finish faults a header that has both.
        Variants = climb.Length > 0 ? climb.Length : header.Count("variants", category.Variants);
        level = header.Number("db", 0);
        Loops = header.Flag("loop");
        shift = HalfTones(header.Number("tune", 0));
        stretch = header.Number("stretch", 1);
        patch = new Patch(lines);
        // A vary in the header wins; a category's 0.05 shrinks to 0.002 if the patch has notes.
        Vary = header.Number("vary", patch.HasNotes ? MathF.Min(category.Vary, Purity) : category.Vary);
        Text = $"{category.Text}\n{header.Text}\n{patch.Text}";
        header.Finish();
    }

    public int Variants { get; }

    public float Vary { get; }

    public bool Climbs => climb.Length > 0;

    public bool Loops { get; }

    public bool IsLong => false;

    public bool ExtraRests => false;

    public string Text { get; }

    public Recording[] Render(int variant)
    {
        // Variants are spread evenly, so that no two are nearly the same.
        var spread = Variants < 2 ? 0 : 2f * variant / (Variants - 1) - 1;
        // With four variants and Vary 0.03, the factors are 0.97, 0.99, 1.01 and 1.03.
        var tuning = Climbs ? HalfTones(climb[variant]) : 1 + Vary * spread;
        var note = new Note(440, Shift: shift * tuning, Stretch: stretch);
        var recording = Loops ? RecordLoop(note, new Dice(name, variant)) : RecordOnce(note, new Dice(name, variant));

        // A target of -18 with db=2 and a measured -10 gives -6 dB. Such a gain can also lift
        // peaks over the ceiling, so the limiter must come after it.
        recording.Amplify(Decibels.ToLevel(category.Loudness + level - Loudness.Loudest(recording)));
        using var gains = new Scratch(recording.Length);
        Limiter.FindGains(recording, Ceiling, gains.Span);
        recording.Amplify(gains.Span);
        return [recording];
    }

    static float HalfTones(float count) => MathF.Pow(2, count / 12);

    /// <summary>
    /// A loop is not faded, since that would be heard as a dip in each round.
    /// </summary>
    Recording RecordLoop(in Note note, Dice dice)
    {
        using var tape = patch.PlayLoop(note, dice);
        return tape.Record(tape.Length / 2, tape.Length / 2, category.IsStereo);
    }

    Recording RecordOnce(in Note note, Dice dice)
    {
        using var tape = patch.Play(note, dice);
        var silence = Silence * tape.Peak;
        var end = tape.Length;
        // On a silent tape the limit is 0 and nothing lies below it, so the full length stays.
        while (end > 1 && MathF.Abs(tape.Left[end - 1]) < silence && MathF.Abs(tape.Right[end - 1]) < silence)
            end--;
        var recording = tape.Record(0, end, category.IsStereo);
        recording.FadeOut(LastRamp);
        return recording;
    }
}
