using Engine.Hosting;
using static Velmora.Modules.UserTracking.UserTrackingModule;

namespace Velmora;

/// <summary>The outside services that a game can talk to. The game's modules see only these interfaces.</summary>
public sealed record Sdks(
    DeviceKind Device,
    IAnalyticsSdk Analytics,
    IAttributionSdk Attribution,
    ISocialSdk Social,
    ICloudSdk Cloud,
    IMediationSdk Ads,
    IBillingSdk Billing,
    INotificationCenter Notifications)
{
    /// <summary>How long a service may hold up the start of the game.</summary>
    public const double MostSecondsAtStart = 2;

    /// <summary>Whether the player has agreed to be tracked. Silence is not consent.</summary>
    public bool IsTrackingAuthorized => Ask(() => Attribution.TrackingStatus, (int)ATTrackingAuthStatus.Unknown) == (int)ATTrackingAuthStatus.Authorized;

    /// <summary>Services that live on the player's machine: nothing leaves it, and what they are told stands in a journal.</summary>
    public static Sdks Local(GameHost host)
    {
        var journal = new ServiceJournal(host.Data, host.Clock, host.Lifecycle);
        return new Sdks(
            DeviceKind.Desktop,
            new LocalAnalyticsSdk(journal),
            new LocalAttributionSdk(journal, host.Preferences),
            new LocalSocialSdk(journal),
            new LocalCloudSdk(),
            new LocalMediationSdk(journal),
            new LocalBillingSdk(journal, host.Preferences),
            new LocalNotificationCenter(journal, host));
    }

    /// <summary>Asks something of a service. Whatever breaks there, the game goes on. False: it broke.</summary>
    public static bool Try(Action request)
    {
        try
        {
            request();
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "An outside service has broken down");
            return false;
        }
    }

    /// <summary>Asks a service something. If it breaks, this is the other answer.</summary>
    public static T Ask<T>(Func<T> question, T otherwise)
    {
        Try(() => otherwise = question());
        return otherwise;
    }
}
