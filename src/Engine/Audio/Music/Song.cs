/*
 * Turns a parsed page of text into a song that can be rendered, and rejects what doesn't fit
 * together. The constructor reads the settings from the first block, then the channel, pattern and
 * order blocks from top to bottom, so a name must be known before it is used. Only then does it
 * resolve the order into patterns and spread their chords over sixteenths, which Score reads side
 * by side with the signs of each channel. Render leaves the sound to Band, and Text identifies the
 * result for SoundCache.
 */
using Engine.Assets;
using Engine.Audio.Recipes;
using Engine.Audio.Synth;

namespace Engine.Audio.Music;

/// <summary>A piece of music: its channels, its patterns, and their order.</summary>
sealed class Song : IRecipe
{
    const string Letters = "abcdefgABCDEFG";
    /// <summary>
    /// Score.Read must know each of these: a sign without a case of its own is taken there for a
    /// letter and looked up in the scale.
    /// </summary>
    const string Signs = ".-xXo^135789" + Letters;

    readonly IReadOnlyDictionary<string, Patch> instruments;
    readonly Dictionary<string, Pattern> patterns = [];
    /// <summary>
    /// Names, not patterns, so that a variation can replace a pattern and keep its model's order.
    /// </summary>
    string[] order = [];

    /// <summary>A variation takes everything from its model that its own page doesn't change.</summary>
    public Song(IReadOnlyList<RecipeBlock> page, IReadOnlyDictionary<string, Patch> instruments, Song? model = null)
    {
        this.instruments = instruments;
        // Scale, channels and patterns are copied because the blocks below change them in place;
        // the order can be shared, since it is only ever replaced as a whole.
        if (model != null)
        {
            (Scale, Channels, order) = ([.. model.Scale], [.. model.Channels], model.order);
            patterns = new(model.patterns);
        }
        var header = page[0].Header;
        Tempo = header.Number("bpm", model?.Tempo ?? 120);
        Swing = header.Number("swing", model?.Swing ?? 0.5f);
        Loudness = header.Number("loud", model?.Loudness ?? -20);
        Room = header.Read("room", header.Setting("room", model?.Room ?? "plate"), Synth.Room.Check);
        Loops = header.Flag("loop", otherwise: model?.Loops ?? true);
        ExtraRests = header.Flag("rests", otherwise: model?.ExtraRests ?? false);
        foreach (var note in header.List("scale"))
        {
            // The letter is the index, from A = 0: F stands at 5. Notes that aren't listed keep
            // their height.
            var height = header.Read("scale", note, Quantity.HalfTones);
            Scale[note[0] - 'A'] = height;
        }
        header.Finish();
        foreach (var block in page.Skip(1))
            Read(block);
        if (order.Length == 0)
            throw header.Fault("the song has no order of patterns");
        // Looked up after all blocks, so the last version of a pattern counts. No name can be
        // missing: Find has checked each, and patterns are never removed.
        Order = Array.ConvertAll(order, name => patterns[name]);
        // Chords share a bar as evenly as whole sixteenths allow: of three, the first gets steps 0
        // to 5, the second 6 to 10, the third 11 to 15.
        Chords = [.. Order.SelectMany(pattern => pattern.Bars)
            .SelectMany(bar => Enumerable.Range(0, Pattern.StepsInBar).Select(step => bar[step * bar.Length / Pattern.StepsInBar]))];
        // SoundCache names its file after this text, so whatever changes the sound must be in it:
        // the model, the page's own lines and the instruments. Otherwise an old recording would be
        // played.
        Text = string.Join('\n', [model?.Text, .. page.SelectMany(block => block.Lines.Prepend(block.Header)).Select(line => line.Text), .. Channels.Select(channel => channel.Instrument.Text)]);
    }

    public string Text { get; }

    public int Variants => 1;

    public float Vary => 0;

    public bool Climbs => false;

    /// <summary>
    /// A loop is streamed from disk when it comes from the cache; a piece that ends is loaded
    /// whole.
    /// </summary>
    public bool IsLong => Loops;

    /// <summary>
    /// Beats in a minute, with four sixteenths to a beat: at 120, a sixteenth lasts 15 / 120 =
    /// 0.125 seconds.
    /// </summary>
    public float Tempo { get; }

    /// <summary>Where the second of two sixteenths stands: 50 % is straight.</summary>
    public float Swing { get; }

    public float Loudness { get; }

    public string Room { get; }

    public bool Loops { get; }

    /// <summary>
    /// Voice silences the second half of the band in every other round, beginning with the second.
    /// </summary>
    public bool ExtraRests { get; }

    /// <summary>Half-tones above C of the notes that are written A to G.</summary>
    public int[] Scale { get; } = [9, 11, 0, 2, 4, 5, 7];

    public List<SongChannel> Channels { get; } = [];

    public IReadOnlyList<Pattern> Order { get; }

    /// <summary>The chord at each sixteenth.</summary>
    public Chord[] Chords { get; }

    /// <summary>Length of a sixteenth in seconds.</summary>
    public float Step => 15 / Tempo;

    public Recording[] Render(int variant) => Band.Play(this);

    void Read(RecipeBlock block)
    {
        var header = block.Header;
        switch (header.Word)
        {
            case "channel":
                Add(new SongChannel(header, instruments));
                break;
            case "pattern":
                patterns[header.Name] = ReadPattern(header, block.Lines);
                break;
            case "order":
                order = header.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries)[1..];
                // Checked here so that the fault names this line; the range above has cut off the
                // word "order" itself.
                foreach (var name in order)
                    Find(name, header);
                break;
            default:
                throw header.Fault($"'{header.Word}' should be channel, pattern or order");
        }
    }

    // Another instrument may play what the model wrote for a channel.
    void Add(SongChannel channel)
    {
        if (Channels.FindIndex(other => other.Name == channel.Name) is var place and >= 0)
            Channels[place] = channel;
        else
            Channels.Add(channel);
    }

    Pattern Find(string name, RecipeLine line) =>
        patterns.GetValueOrDefault(name) ?? throw line.Fault($"there is no pattern '{name}' above{Suggestion.For(name, patterns.Keys)}");

    // "pattern chorus from=verse" takes the verse's chords and rows, and changes what it names.
    Pattern ReadPattern(RecipeLine header, List<RecipeLine> lines)
    {
        // A pattern may build on its own name: the new one is stored only after this method
        // returns, so Find still gives the earlier one.
        var model = header.Setting("from", "") is { Length: > 0 } name ? Find(name, header) : null;
        header.Finish();
        var bars = model?.Bars;
        var rows = new Dictionary<string, string>(model?.Rows ?? new Dictionary<string, string>());
        foreach (var line in lines)
        {
            var text = line.Text.Trim()[line.Word.Length..];
            if (line.Word == "chords")
                bars = [.. text.Split('|').Select(bar => ReadChords(bar, line))];
            else if (Channels.Exists(channel => channel.Name == line.Word))
                rows[line.Word] = ReadRow(text, line);
            else
                throw line.Fault($"there is no channel '{line.Word}'{Suggestion.For(line.Word, Channels.Select(channel => channel.Name))}");
        }
        if (bars == null)
            throw header.Fault("the pattern has no chords");
        // Waits until all lines are read, as the chords may come after the rows. Only letters are
        // checked, because digits follow the chord. A row from this block is compared with its own
        // bars, an inherited one with the model's.
        foreach (var (channel, row) in rows)
            if (row.AsSpan().ContainsAny(Letters) && !Fits(row, bars, lines.Exists(line => line.Word == channel) ? bars : model!.Bars))
                throw header.Fault($"'{channel}' plays a tune over chords for which it was not written; write its bars for these");
        return new Pattern(bars, rows);
    }

    // A tune that repeats, or is taken from a model, must meet the same chords again.
    static bool Fits(string row, Chord[][] bars, Chord[][] written)
    {
        var length = row.Length / Pattern.StepsInBar;
        // With a row of two bars over four, bars 2 and 3 need the chords of bars 0 and 1. The
        // second remainder keeps the index inside the written bars when the row is longer than
        // they are. Chords are equal if root, bass and the shared array from Kinds are the same.
        return bars.Index().All(bar => bar.Item.SequenceEqual(written[bar.Index % length % written.Length]));
    }

    static Chord[] ReadChords(string bar, RecipeLine line)
    {
        var names = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return names.Length > 0 ? [.. names.Select(name => line.Read("chords", name, Chord.Parse))] : throw line.Fault("a bar has no chord");
    }

    // Bars are divided by "|"; "%" repeats the bar before.
    static string ReadRow(string text, RecipeLine line)
    {
        var bars = new List<string>();
        foreach (var part in text.Split('|'))
        {
            var bar = part.Replace(" ", "");
            // In the first bar there is nothing to repeat, so "%" stays and fails the length check
            // below.
            if (bar == "%" && bars.Count > 0)
                bar = bars[^1];
            // Whole bars only: Fits divides the row's length by 16, and Pattern.Row divides by
            // that length, so it can't be zero.
            if (bar.Length != Pattern.StepsInBar)
                throw line.Fault($"bar {bars.Count + 1} has {bar.Length} signs, not {Pattern.StepsInBar}");
            if (bar.AsSpan().IndexOfAnyExcept(Signs) is var wrong and >= 0)
                throw line.Fault($"'{bar[wrong]}' in bar {bars.Count + 1} is no sign; there are {Signs}");
            bars.Add(bar);
        }
        return string.Concat(bars);
    }
}
