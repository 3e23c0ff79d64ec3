namespace Engine.Audio.Music;

/// One tone to be played. Start and length are in seconds.
readonly record struct Tone(float Start, float Seconds, int Midi, float Force, int Step)
{
    /// The height of drums, whose recipes name their own pitch.
    public const int Drum = 0;

    public bool IsDrum => Midi == Drum;
}
