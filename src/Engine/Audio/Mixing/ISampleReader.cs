namespace Engine.Audio.Mixing;

/// <summary>Gives one voice its samples.</summary>
interface ISampleReader
{
    /// <summary>Copies what follows a frame. A loop goes on at its beginning, anything else in silence. False while the samples are not there yet.</summary>
    bool Read(int frame, Span<short> target, bool loops);
}
