namespace Engine.Audio.Recipes;

/// <summary>What sounds of one kind share: their loudness in the mix, how many may sound at once, what they push aside.</summary>
sealed class SoundCategory
{
    public SoundCategory(RecipeLine line, int order)
    {
        Order = order;
        Name = line.Name;
        Text = line.Text;
        Group = line.Read("group", line.Setting("group", "effects"), ReadGroup);
        Loudness = line.Number("loud", -18);
        IsStereo = line.Flag("stereo");
        Variants = line.Count("variants", 1);
        Vary = line.Number("vary", 0);
        Voices = line.Count("voices", 8);
        Duck = line.Number("duck", 0);
        Reach = line.Number("reach", 0);
        line.Finish();
    }

    public string Name { get; }

    public string Text { get; }

    /// <summary>Sounds of the first categories are made first.</summary>
    public int Order { get; }

    public SoundGroup Group { get; }

    /// <summary>The loudest moment of each sound, in LUFS.</summary>
    public float Loudness { get; }

    public bool IsStereo { get; }

    public int Variants { get; }

    /// <summary>How far apart the pitches of the variants are.</summary>
    public float Vary { get; }

    public int Voices { get; }

    /// <summary>Decibels by which the music steps back.</summary>
    public float Duck { get; }

    /// <summary>Metres at which half of the strength is left. 0 is for sounds that have no place in the world.</summary>
    public float Reach { get; }

    static SoundGroup ReadGroup(string text) =>
        Enum.TryParse<SoundGroup>(text, ignoreCase: true, out var group)
            ? group
            : throw new FormatException($"'{text}' should be one of {string.Join(", ", Enum.GetNames<SoundGroup>()).ToLowerInvariant()}");
}
