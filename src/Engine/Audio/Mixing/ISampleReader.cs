namespace Engine.Audio.Mixing;

/// Gives one voice its samples.
interface ISampleReader
{
    /// Copies what follows a frame. A loop goes on at its beginning, anything else in silence. False while the samples are not there yet.
    bool Read(int frame, Span<short> target, bool loops);
}
