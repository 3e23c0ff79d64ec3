namespace Velmora;

/// <summary>Stands for a social network, and only writes down what it is told.</summary>
sealed class LocalSocialSdk(ServiceJournal journal) : ISocialSdk
{
    const string Service = "social";

    public bool IsInitialized { get; private set; }

    public void Initialize(Action done)
    {
        IsInitialized = true;
        journal.Write(Service, nameof(Initialize));
        done();
    }

    public void ActivateApp() => journal.Write(Service, nameof(ActivateApp));

    public void SetAdvertiserTracking(bool isEnabled) => Write(nameof(SetAdvertiserTracking), isEnabled);

    public void SetAdvertiserIdCollection(bool isEnabled) => Write(nameof(SetAdvertiserIdCollection), isEnabled);

    void Write(string call, bool isEnabled) => journal.Write(Service, call, new Dictionary<string, object?> { ["is_enabled"] = isEnabled });
}
