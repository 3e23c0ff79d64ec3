namespace Engine.Audio.Music;

/// <summary>One tone to be played. Start and length are in seconds.</summary>
readonly record struct Tone(float Start, float Seconds, int Midi, float Force, int Step)
{
    /// <summary>The height of drums, whose recipes name their own pitch.</summary>
    public const int Drum = 0;

    public bool IsDrum => Midi == Drum;
}
