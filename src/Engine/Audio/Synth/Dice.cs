namespace Engine.Audio.Synth;

/// <summary>Random numbers apart from the game's: the same seed always gives the same sound.</summary>
struct Dice(uint seed)
{
    uint state = seed * 2654435769u | 1;

    public Dice(string name, int variant) : this(Hash(name) + (uint)variant * 7919) { }

    /// <summary>From 0 to 1, without 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) * (1f / (1 << 24));
    }

    /// <summary>From -1 to 1.</summary>
    public float Signed() => Next() * 2 - 1;

    /// <summary>A factor near 1.</summary>
    public float Around(float spread) => spread == 0 ? 1 : 1 + spread * Signed();

    static uint Hash(string text)
    {
        var hash = 2166136261u;
        foreach (var letter in text)
            hash = (hash ^ letter) * 16777619;
        return hash;
    }
}
