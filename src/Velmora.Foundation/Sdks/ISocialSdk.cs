namespace Velmora;

/// <summary>A social network that wants to know when the game is played.</summary>
public interface ISocialSdk
{
    /// <summary>Whether it is ready.</summary>
    bool IsInitialized { get; }

    /// <summary>Makes it ready.</summary>
    void Initialize(Action done);

    /// <summary>The player turned to the game.</summary>
    void ActivateApp();

    /// <summary>Whether advertisers may follow the player.</summary>
    void SetAdvertiserTracking(bool isEnabled);

    /// <summary>Whether advertisers may recognise the device.</summary>
    void SetAdvertiserIdCollection(bool isEnabled);
}
