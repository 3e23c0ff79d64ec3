using Engine.Hosting;
using static Velmora.Modules.UserTracking.UserTrackingModule;

namespace Velmora;

/// <summary>Attribution for a game that nobody advertises: no player came through an advertisement, and nobody is tracked.</summary>
sealed class LocalAttributionSdk(ServiceJournal journal, Preferences preferences) : IAttributionSdk
{
    const string Service = "attribution";
    const string ToldPreference = "attribution_told";

    Action<Attribution?>? listeners;

    // Told once in each install, to the first listener.
    public event Action<Attribution?>? AttributionChanged
    {
        add
        {
            listeners += value;
            if (preferences.GetInt(ToldPreference) != 0)
                return;
            preferences.SetInt(ToldPreference, 1);
            listeners?.Invoke(new Attribution { Network = "Organic" });
        }
        remove => listeners -= value;
    }

    public int TrackingStatus => (int)ATTrackingAuthStatus.Denied;

    public void RequestTrackingAuthorization(Action<int> done) => done(TrackingStatus);

    public void CheckForNewTrackingStatus() => journal.Write(Service, nameof(CheckForNewTrackingStatus));

    public void TrackEvent(string token, params IReadOnlyList<KeyValuePair<string, string>> details) =>
        journal.Write(Service, nameof(TrackEvent), Describe(details).Prepend(new("token", token)));

    public void TrackAdRevenue(string source, double amount, string currency, IReadOnlyList<KeyValuePair<string, string>> details) =>
        journal.Write(Service, nameof(TrackAdRevenue), Describe(details).Prepend(new("currency", currency)).Prepend(new("amount", amount)).Prepend(new("source", source)));

    static IEnumerable<KeyValuePair<string, object?>> Describe(IEnumerable<KeyValuePair<string, string>> details) =>
        details.Select(static detail => new KeyValuePair<string, object?>(detail.Key, detail.Value));
}
