using Engine.Audio.Synth;

namespace Engine.Audio.Music;

/// <summary>Reads the signs of one channel into tones, with the small unevenness of a player.</summary>
sealed class Score
{
    // Chord degrees above this fall back an octave, so that a line stays in one hand.
    const int Reach = 19;

    readonly Song song;
    readonly SongChannel channel;
    readonly string signs;
    readonly List<Tone> tones = [];
    Dice dice;
    int[] voicing = [];

    Score(Song song, SongChannel channel)
    {
        (this.song, this.channel) = (song, channel);
        signs = string.Concat(song.Order.Select(pattern => pattern.Row(channel.Name)));
        dice = new Dice(channel.Name, 1);
    }

    public static List<Tone> Write(Song song, SongChannel channel)
    {
        var score = new Score(song, channel);
        for (var step = 0; step < score.signs.Length; step++)
            score.Read(step);
        return score.tones;
    }

    void Read(int step)
    {
        var chord = song.Chords[step];
        switch (signs[step])
        {
            case '.' or '-':
                break;
            case 'x' or 'X' or 'o':
                Strike(step, signs[step] switch { 'X' => 1, 'x' => 0.82f, _ => 0.45f });
                break;
            case '^': // leads into the next chord from half a tone below
                Add(step, Place(song.Chords[(step + 1) % signs.Length].Bass) - 1, 0.75f);
                break;
            case >= '1' and <= '9' and var degree:
                var note = Place(degree == '1' ? chord.Bass : chord.Root) + chord.Degree(degree - '0');
                Add(step, note > channel.Lowest + Reach ? note - 12 : note, Accent(step));
                break;
            case var letter:
                Add(step, Letter(letter), Accent(step));
                break;
        }
    }

    // Drums sound as they are; instruments that strum play the whole chord.
    void Strike(int step, float force)
    {
        if (channel.Strum == 0)
        {
            Add(step, Tone.Drum, force);
            return;
        }
        voicing = Voicing.Next(song.Chords[step], voicing, channel.Lowest);
        for (var i = 0; i < voicing.Length; i++)
            Add(step, voicing[i], force * (i == voicing.Length - 1 ? 1 : 0.85f), i * channel.Strum);
    }

    void Add(int step, int midi, float force, float delay = 0)
    {
        var length = 1;
        while (step + length < signs.Length && signs[step + length] == '-')
            length++;
        var swing = step % 2 == 1 ? (song.Swing - 0.5f) * 2 * song.Step : 0;
        var start = step * song.Step + swing + channel.Late + delay + channel.Loose * dice.Signed();
        if (!song.Loops)
            start = MathF.Max(0, start);
        tones.Add(new Tone(start, length * song.Step * 0.96f, midi, force * dice.Around(0.07f), step));
    }

    // C to B is the octave of the channel's lowest note, c to b the next. The scale adds sharps and flats.
    int Letter(char sign) =>
        song.Scale[char.ToUpperInvariant(sign) - 'A'] + channel.Lowest / 12 * 12 + (char.IsLower(sign) ? 12 : 0);

    int Place(int tone) => channel.Lowest + (tone - channel.Lowest % 12 + 12) % 12;

    // The beats of a bar weigh more than what lies between them.
    static float Accent(int step) => step % 8 == 0 ? 0.9f : step % 4 == 0 ? 0.82f : step % 2 == 0 ? 0.75f : 0.66f;
}
