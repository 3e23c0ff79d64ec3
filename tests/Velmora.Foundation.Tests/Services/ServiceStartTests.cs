/*
 * Starts the analytics, attribution, social and cloud modules together, with doubles that answer,
 * stay silent or fail as a test wants. The doubles have to be set up before Start, which runs
 * frames until the modules are installed. Whatever goes on after that, such as the attempts to
 * reach the cloud, needs more frames from the test. The results are read from the reports, the
 * attribution events and what the doubles have counted.
 */
using Velmora.Install;
using Velmora.Modules.AnalyticsSdk;
using Velmora.Modules.AttributionSdk;
using Velmora.Modules.CloudServices;
using Velmora.Modules.SocialSdk;

namespace Velmora.Foundation.Tests.Services;

/// <summary>How services start, and that a game starts whatever they do.</summary>
public sealed class ServiceStartTests : IDisposable
{
    readonly TestApplication app = new();
    readonly TestSdk analytics = new();
    readonly TestAttributionSdk attribution = new();
    readonly SocialSdk social = new();
    readonly CloudSdk cloud = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(DeviceKind.Desktop, 3, null)]
    [InlineData(DeviceKind.IPhone, 3, "Authorized")]
    [InlineData(DeviceKind.IPhone, -1, "Unknown")]
    [InlineData(DeviceKind.IPhone, 9, "9")]
    public void The_player_is_asked_about_tracking_where_the_system_demands_it(DeviceKind device, int answer, string? reported)
    {
        (attribution.AnswersTracking, attribution.TrackingStatus) = (true, answer);
        Start(device);
        // Only the iPhone cases expect a report. A status with a name is reported by it, and
        // another, such as 9, by its number.
        var expected = reported == null ? [] : new[] { $$"""att_tracking { "status": "{{reported}}" }""" };
        Assert.Equal(expected, analytics.Reports.Where(static report => report.StartsWith("att_tracking")));
        // Only status 3 allows tracking. This goes for the desktop too, where the status is used
        // but no question is reported.
        Assert.Equal($"activated, tracking {answer == 3}, id {answer == 3}", social.Told);
        Assert.Equal(device == DeviceKind.IPhone ? ["CheckForNewTrackingStatus"] : [], attribution.Events);
    }

    [Fact]
    public void Services_that_never_answer_hold_the_start_up_for_two_seconds_each_at_most()
    {
        (social.Answers, cloud.PingTask) = (false, new TaskCompletionSource<bool>().Task);
        Start(DeviceKind.IPhone);
        // The clock of the host is measured, not real time. About four seconds leave room for two
        // waits of two seconds, one after the other, and a few frames.
        Assert.InRange(app.Host.Clock.UnscaledTime, 3.9, 4.2);
        Assert.Equal("", social.Told);

        // An answer that comes after the wait was given up still counts: the social SDK is
        // activated on the next frame.
        social.Initialize();
        app.Host.Frame();
        Assert.Equal("activated, tracking False, id False", social.Told);
    }

    [Fact]
    public void The_social_network_hears_each_time_that_the_player_turns_to_the_game()
    {
        Start();
        foreach (var isHidden in (bool[])[true, false])
        {
            // Checks what the step before has left: first the activation at the start, then that
            // hiding adds none. Only the return makes it two.
            Assert.Equal(1, social.Activations);
            app.Screen.IsHidden = isHidden;
            app.Host.Frame();
        }
        Assert.Equal(2, social.Activations);
    }

    [Theory]
    [InlineData(false, 0, 0)]
    [InlineData(true, 0, 1)]
    [InlineData(true, 2, 3)]
    [InlineData(true, 3, 3)]
    public void The_cloud_is_tried_three_times_if_there_is_a_network(bool isOnline, int failures, int tries)
    {
        (cloud.PingTask, cloud.Failures) = (Task.FromResult(isOnline), failures);
        Start();
        Assert.Equal(0, cloud.Tries); // nobody waits for it
        // The attempts are spread over time, so 240 frames give them room. Two failures lead to a
        // third try that succeeds. After three failures there is no fourth, and the last error is
        // reported.
        for (var i = 0; i < 4 * 60; i++)
            app.Host.Frame();
        Assert.Equal(tries, cloud.Tries);
        var expected = failures < 3 ? [] : new[] { """cloud_remote_config { "status": { "exception": { "IOException": "It rains" } } }""" };
        Assert.Equal(expected, analytics.Reports.Where(static report => report.StartsWith("cloud_remote_config")));
    }

    [Fact]
    public void Modules_that_this_build_has_no_use_for_say_so()
    {
        app.Start(new CloudSdkModule());
        // The missing SDK is only logged as an error, and Start still comes to its end.
        Assert.Equal("This build is made without the cloud SDK. Add it, or remove the module 'CloudSdkModule'", Assert.Single(app.Errors));
        // The obsolete module, in contrast, stops the start with an exception.
        var error = Assert.Throws<ScriptableModuleInstallException>(() => app.StartAgain(new Obsolete_AttributionSdkModule()));
        Assert.Equal("AttributionSdkModule is obsolete. Just delete it", error.Message);
    }

    void Start(DeviceKind device = DeviceKind.Desktop)
    {
        var sdks = app.Sdks = Sdks.Local(app.Host) with { Device = device, Analytics = analytics, Attribution = attribution, Social = social, Cloud = cloud };
        app.Start(
            new AnalyticsSdkModule(sdks, app.Screen),
            new AttributionSdkModule(sdks),
            new SocialSdkModule(sdks, app.Host),
            new CloudServicesModule(cloud));
    }

    sealed class SocialSdk : ISocialSdk
    {
        readonly List<string> told = [];
        /// <summary>
        /// Kept so that a test can let the answer come later.
        /// </summary>
        Action? done;

        public string Told => string.Join(", ", told);

        public bool Answers { get; set; } = true;

        public int Activations { get; private set; }

        public bool IsInitialized { get; private set; }

        public void Initialize(Action done)
        {
            this.done = done;
            if (Answers)
                Initialize();
        }

        /// <summary>
        /// The answer itself. It needs the callback, so the module must have called the other
        /// Initialize before.
        /// </summary>
        public void Initialize()
        {
            IsInitialized = true;
            done!();
        }

        public void ActivateApp()
        {
            Activations++;
            told.Add("activated");
        }

        public void SetAdvertiserTracking(bool isEnabled) => told.Add($"tracking {isEnabled}");

        public void SetAdvertiserIdCollection(bool isEnabled) => told.Add($"id {isEnabled}");
    }

    sealed class CloudSdk : ICloudSdk
    {
        /// <summary>
        /// No network unless a test says so.
        /// </summary>
        public Task<bool> PingTask { get; set; } = Task.FromResult(false);

        public int Failures { get; set; }

        public int Tries { get; private set; }

        public Task<bool> Ping() => PingTask;

        /// <summary>
        /// The try is counted before it is judged: with Failures at 2, the first and second throw
        /// and the third succeeds. The exception is thrown by the call itself and not kept in a
        /// task.
        /// </summary>
        public Task Initialize() => ++Tries <= Failures ? throw new IOException("It rains") : Task.CompletedTask;
    }
}
