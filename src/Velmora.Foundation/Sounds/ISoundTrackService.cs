namespace Velmora.Sounds;

/// <summary>Plays the music, one piece at a time.</summary>
public interface ISoundTrackService
{
    /// <summary>How much of the band's second half is heard, from 0 to 1.</summary>
    float Intensity { get; set; }

    /// <summary>Has a piece follow the one that plays. It goes on if it plays already.</summary>
    void PlayTrack(string key);

    /// <summary>Ends a piece at once, if it is the one that plays.</summary>
    void StopTrack(string key);
}
