/*
 * Checks the notification center of the desktop by putting a shell script named notify-send on the
 * PATH and reading what it wrote down. The constructor starts the application on a hand-moved
 * clock, hides it and runs a frame. After that, Send sets a notification relative to that clock
 * and time.Pass lets it come due. Tests that don't call InstallTool find an empty folder on the
 * PATH, which is the case of a system without the tool.
 */
using System.Runtime.Versioning;

namespace Velmora.Foundation.Tests.Notifications;

/// <summary>With a script of ours in the place of the system's tool. Other systems than Linux have other tools.</summary>
public sealed class LocalNotificationCenterTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly string? path = Environment.GetEnvironmentVariable("PATH");
    readonly HandTime time = new();
    readonly TestApplication app = new();
    readonly INotificationCenter center;

    public LocalNotificationCenterTests()
    {
        // PATH and clock are set before StartAgain, so that the host made there meets both. The
        // folder replaces the whole PATH, which keeps a real notify-send out of reach.
        Environment.SetEnvironmentVariable("PATH", folder);
        app.Time = time;
        app.StartAgain();
        center = Sdks.Local(app.Host).Notifications;
        app.Screen.IsHidden = true;
        app.Host.Frame();
    }

    string Heard => Path.Combine(folder, "heard");

    public void Dispose()
    {
        app.Dispose();
        // The variable belongs to the whole process, so it must be put back for the tests that
        // follow.
        Environment.SetEnvironmentVariable("PATH", path);
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("\"; rm -rf ~ #", "$(reboot) `reboot` %PATH% \\")]
    [InlineData("--help", "-u critical\nund Örtliches")]
    [InlineData("", "'")]
    public void Texts_reach_the_tool_as_they_are_while_no_frame_runs(string title, string text)
    {
        if (!OperatingSystem.IsLinux())
            return;
        InstallTool();
        Send(title, text, minutes: 1);
        Send("Later", "", minutes: 3);
        // The timers ring at this step too, but 0.9 minutes is short of 1. The next step makes it
        // 1.9, which brings the first and leaves "Later", due at 3.
        time.Pass(TimeSpan.FromMinutes(0.9));
        Assert.False(File.Exists(Heard));
        time.Pass(TimeSpan.FromMinutes(1));
        // A zero byte ends each argument, so quotes, line breaks and empty texts can't blur the
        // borders. The leading "--" ends the options, which lets "--help" pass as a title.
        Assert.Equal($"--\0{title}\0{text}\0", File.ReadAllText(Heard));
    }

    [Fact]
    public void What_is_taken_back_or_due_after_the_end_never_comes()
    {
        if (!OperatingSystem.IsLinux())
            return;
        InstallTool();
        center.CancelScheduled(Send("Taken back", "", minutes: 1));
        time.Pass(TimeSpan.FromMinutes(2));
        Send("After the end", "", minutes: 1);
        app.Screen.IsHidden = false;
        app.StartAgain();
        // The center still belongs to the host that StartAgain has ended, so this one must be
        // dropped as well.
        Send("At the very end", "", minutes: 1);
        time.Pass(TimeSpan.FromMinutes(2));
        Assert.False(File.Exists(Heard));
    }

    [Fact]
    public void Without_a_tool_the_journal_knows_it_and_the_game_hears_of_it()
    {
        if (!OperatingSystem.IsLinux())
            return;
        var received = new List<string>();
        center.Received += notification => received.Add(notification.Notification.Title);
        Send("Bread", "is ready", minutes: 1);
        time.Pass(TimeSpan.FromMinutes(2));
        Assert.Contains(File.ReadLines(app.Host.Data.File("journal.jsonl")), static line => line.Contains("Received") && line.Contains("is ready"));
        // The journal has it as soon as it is due, but the event waits for a frame.
        Assert.Empty(received);
        app.Screen.IsHidden = false;
        app.Host.Frame();
        Assert.Equal(["Bread"], received);
    }

    int Send(string title, string text, double minutes) =>
        center.Send(new DeviceNotification { Title = title, Text = text, FireTime = time.GetLocalNow().DateTime.AddMinutes(minutes) }, "news");

    [SupportedOSPlatform("linux")]
    void InstallTool()
    {
        var tool = Path.Combine(folder, "notify-send");
        // Quoting "$@" keeps spaces and line breaks inside an argument. Appending would show a
        // second call, and the exit code 1 makes the tool report failure although it has heard
        // everything.
        File.WriteAllText(tool, $"#!/bin/sh\nprintf '%s\\0' \"$@\" >> '{Heard}'\nexit 1");
        File.SetUnixFileMode(tool, UnixFileMode.UserRead | UnixFileMode.UserExecute);
    }
}
