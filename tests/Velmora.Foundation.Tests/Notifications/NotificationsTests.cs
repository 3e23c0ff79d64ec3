/*
 * Runs the game's notifications against a TestNotificationCenter that outlives restarts, on a
 * clock moved by hand. Schedule gives the game a key from the table and a time; PutAway hides the
 * screen and runs a frame, in which the game hands its waiting notifications to the center; Return
 * shows the screen again and runs a frame, which takes them back. Restart ends the application and
 * starts it with the same center and clock, so what the game still knows afterwards comes from its
 * file.
 */
using Velmora.GameProperties;
using Velmora.Notifications;

namespace Velmora.Foundation.Tests.Notifications;

public sealed class NotificationsTests : IDisposable
{
    /// <summary>
    /// The ids are what the tests compare, since the center knows no keys. "off" is the disabled
    /// row, and its id 3 never appears in an expected list.
    /// </summary>
    const string Table = """
        ---
        key: "first"
        channel: "news"
        id: 1
        ---
        key: "second"
        channel: "gifts"
        id: 2
        ---
        key: "off"
        enabled: false
        channel: "news"
        id: 3
        ---
        key: "third"
        channel: "news"
        id: 4
        """;

    readonly TestNotificationCenter center = new();
    readonly HandTime time = new();
    readonly TestApplication app = new(
        ("Configs/main/notifications.txt", Table),
        ("scenes/Services.xml", """<Scene><GameNotificationsManager autoBadging="true" /></Scene>"""));

    public NotificationsTests()
    {
        // The clock has to be in place before Restart, which starts the application that the tests
        // use.
        app.Time = time;
        Restart();
    }

    IGameNotifications Notifications => app.Get<IGameNotifications>();

    string SavedFile => app.Host.Data.File("notifications2.bin");

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_system_has_them_only_while_the_game_is_put_away()
    {
        Schedule("first", minutes: 5);
        Schedule("second", minutes: 20);
        Schedule("third", minutes: 30);
        Schedule("off", minutes: 30);
        // "third" is taken back and "off" is disabled, which leaves 1 and 2 for the center.
        Notifications.CancelNotification("third");
        Assert.Empty(center.Ids);
        PutAway();
        Assert.Equal([1, 2], center.Ids);
        // Several rows name "news", yet the channel is registered once.
        Assert.Equal(["news", "gifts"], center.Channels);

        // "first" was due after 5 minutes and has passed. "second", due after 20, has 10 left and
        // is handed over again.
        time.Pass(TimeSpan.FromMinutes(10));
        Return();
        Assert.Empty(center.Ids);
        PutAway();
        Assert.Equal([2], center.Ids);
    }

    [Fact]
    public void They_survive_a_restart()
    {
        Schedule("first", minutes: 60);
        Schedule("second", minutes: 180);
        // Two hours pass between the end and the new start. "first" was due after one and is
        // dropped; "second" was due after three, so one hour is left.
        Restart(() => time.Pass(TimeSpan.FromHours(2)));
        Assert.Empty(center.Ids);
        PutAway();
        var restored = Assert.Single(center.Scheduled);
        Assert.Equal(
            (2, "gifts", "NOTIFICATION_TITLE_second", "NOTIFICATION_BODY_second", true),
            (restored.Id, restored.Channel, restored.Notification.Title, restored.Notification.Text, restored.Notification.ShouldAutoCancel));
        // The times are compared to the tick, so the file must not round them.
        Assert.Equal(time.GetLocalNow().DateTime.AddHours(1), restored.Notification.FireTime);
    }

    [Fact]
    public void Of_two_with_one_number_the_next_one_comes()
    {
        Schedule("first", minutes: 5);
        // The center keeps the last one sent under an id, so the game itself has to pick the
        // earlier time: 5 minutes, though 60 was scheduled later.
        Schedule("first", minutes: 60);
        PutAway();
        Assert.Equal(time.GetLocalNow().DateTime.AddMinutes(5), Assert.Single(center.Scheduled).Notification.FireTime);
    }

    [Fact]
    public void Nobody_is_reminded_of_what_they_have_just_left()
    {
        // The divisions turn seconds into minutes: 1.9 and 2.1 seconds. The first is too close to
        // be sent, so the limit lies between them, and the standing clock keeps the margin exact.
        Schedule("first", minutes: 1.9 / 60);
        Schedule("second", minutes: 2.1 / 60);
        PutAway();
        Assert.Equal([2], center.Ids);
    }

    [Fact]
    public void Whoever_switches_them_off_gets_none()
    {
        Schedule("first", minutes: 5);
        app.Execute(new SetBoolGamePropertyCommand(SettingsGameProperties.PushNotifications, false));
        // The frame lets the setting take effect before the game is put away.
        app.Host.Frame();
        PutAway();
        Assert.Empty(center.Ids);
    }

    [Fact]
    public void A_system_that_fails_to_remind_does_not_disturb_the_game()
    {
        center.IsBroken = true;
        // The center throws from the start of the application on, so registering channels, sending
        // and cancelling all meet the exception.
        Restart();
        Schedule("first", minutes: 5);
        PutAway();
        Return();
        center.IsBroken = false;
        Schedule("second", minutes: 5);
        PutAway();
        // "first" was offered while the center threw and is not offered again; what is scheduled
        // after the recovery arrives.
        Assert.Equal([2], center.Ids);
    }

    [Fact]
    public void The_icon_of_the_game_counts_them_as_they_come()
    {
        Schedule("first", minutes: 20);
        Schedule("second", minutes: 10);
        Schedule("third", minutes: 30);
        // The numbers follow the due times, not the order of scheduling: 10 minutes gets 1, 20
        // gets 2 and 30 gets 3. The second round shows that counting starts over and doesn't go on
        // at 4.
        for (var time = 0; time < 2; time++)
        {
            PutAway();
            Assert.Equal([(1, 2), (2, 1), (4, 3)], center.Scheduled.Select(static sent => (sent.Id, sent.Notification.Number)).Order());
            Return();
        }
    }

    [Fact]
    public void A_tester_sees_one_a_minute()
    {
        app.Console.Actions.Single(static action => action.Name == "Schedule All Notifications").Run();
        PutAway();
        var now = time.GetLocalNow().DateTime;
        // "off" takes no minute of its own, so id 4 comes one minute after id 2. Id 1 is not among
        // those handed over.
        Assert.Equal([(2, 1.0), (4, 2.0)], center.Scheduled.Select(sent => (sent.Id, (sent.Notification.FireTime!.Value - now).TotalMinutes)).Order());
    }

    /// <summary>
    /// The first value is how many earlier notifications survive. At 0 the bytes replace the whole
    /// file; at 1 they overwrite its beginning and the rest stays, so the entry that was saved can
    /// still be read.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(0, "01")]
    [InlineData(1, "01FFFFFF7F")] // far more than there are
    [InlineData(0, "01FFFFFFFF")]
    [InlineData(0, "01020000000101000000FFFFFFFF07")] // a text of two gigabytes
    [InlineData(0, "01020000000101000000FFFFFFFFFFFFFFFF")]
    [InlineData(0, "0101000000" + "0000000000000000" + "FFFFFFFFFFFFFF7F" + "0000")] // a time that no calendar has
    public void A_damaged_file_costs_only_what_it_damages(int left, string start)
    {
        Schedule("first", minutes: 5);
        // The damage is done while the application is down, after the old one has written its file
        // and before the new module reads it.
        Restart(() =>
        {
            var whole = File.ReadAllBytes(SavedFile);
            var damage = Convert.FromHexString(start);
            File.WriteAllBytes(SavedFile, left == 0 ? damage : [.. damage, .. whole[damage.Length..]]);
        });
        Schedule("second", minutes: 5);
        PutAway();
        // The extra one is "second", scheduled after the restart: a bad file must not stop new
        // notifications.
        Assert.Equal(left + 1, center.Scheduled.Count);
    }

    [Theory]
    [InlineData(DeviceKind.Android, "push_notifications_status_android status=Denied")]
    [InlineData(DeviceKind.Desktop)]
    public void The_player_is_asked_where_the_system_leaves_that_to_the_game(DeviceKind device, params string[] reported)
    {
        // This start leaves out the game's own module and sets the device kind, which decides
        // whether the player is asked.
        app.StartAgain(host => [new GameNotificationsAndroidPlatformModule(Sdks.Local(host) with { Device = device, Notifications = center })]);
        var events = new ReportedEvents(app);
        var flow = App.Current.FlowContext.InitiateFlow(new RequestNotificationsPermissionFlow());
        app.Host.Frame();
        // On Android the flow waits while the center's State is RequestPending, and setting Denied
        // below lets it finish. On the desktop it is complete after one frame and reports nothing.
        Assert.Equal(reported.Length == 0, flow.IsCompleted);
        center.State = NotificationPermission.Denied;
        app.Finish(flow);
        Assert.Equal(reported, events.Take());
    }

    void Schedule(string key, double minutes) => Notifications.ScheduleNotification(key, time.GetLocalNow().DateTime.AddMinutes(minutes));

    void Restart(Action? meanwhile = null)
    {
        // Showing the screen first makes the new application start in front, so it hands nothing
        // over by itself.
        app.Screen.IsHidden = false;
        app.StartAgain(host =>
        {
            // The order matters: first what happens while the game is closed, then the scene with
            // the manager and its autoBadging, then the modules.
            meanwhile?.Invoke();
            host.Scenes.Load(host.Assets, "scenes/Services");
            return [new GameNotificationsModule(host), new GameNotificationsAndroidPlatformModule(Sdks.Local(host) with { Notifications = center })];
        });
    }

    void PutAway()
    {
        app.Screen.IsHidden = true;
        // The game notices the hidden screen in a frame, not when the flag is set.
        app.Host.Frame();
    }

    void Return()
    {
        app.Screen.IsHidden = false;
        app.Host.Frame();
    }
}
