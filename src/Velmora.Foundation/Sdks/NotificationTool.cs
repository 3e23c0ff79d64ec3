using System.Diagnostics;

namespace Velmora;

/// <summary>Shows notifications with a program that comes with the system. The texts reach it as arguments or variables, never as a part of a script.</summary>
static class NotificationTool
{
    const string AppleScript = "on run argv\ndisplay notification (item 2 of argv) with title (item 1 of argv)\nend run";

    // Windows shows notifications only of programs that are installed, such as this one.
    const string PowerShellScript = """
        $null = [Windows.UI.Notifications.ToastNotificationManager, Windows.UI.Notifications, ContentType = WindowsRuntime]
        $null = [Windows.Data.Xml.Dom.XmlDocument, Windows.Data.Xml.Dom.XmlDocument, ContentType = WindowsRuntime]
        $template = [xml][Windows.UI.Notifications.ToastNotificationManager]::GetTemplateContent('ToastText02').GetXml()
        $lines = $template.GetElementsByTagName('text')
        $null = $lines.Item(0).AppendChild($template.CreateTextNode($env:NOTIFICATION_TITLE))
        $null = $lines.Item(1).AppendChild($template.CreateTextNode($env:NOTIFICATION_TEXT))
        $toast = New-Object Windows.Data.Xml.Dom.XmlDocument
        $toast.LoadXml($template.OuterXml)
        $program = '{1AC14E77-02E7-4E5D-B744-2EB1AE5198B7}\WindowsPowerShell\v1.0\powershell.exe'
        [Windows.UI.Notifications.ToastNotificationManager]::CreateToastNotifier($program).Show([Windows.UI.Notifications.ToastNotification]::new($toast))
        """;

    static readonly string PowerShell = Path.Combine(Environment.SystemDirectory, @"WindowsPowerShell\v1.0\powershell.exe");
    static readonly TimeSpan MostTime = TimeSpan.FromSeconds(5);

    /// <summary>Returns when the notification is shown. A tool that is missing, fails or hangs is no reason to disturb the player.</summary>
    public static void Show(string title, string text)
    {
        try
        {
            using var tool = Process.Start(Describe(title, text))!;
            tool.StandardInput.Close(); // PowerShell reads it to its end before it goes
            if (!tool.WaitForExit(MostTime))
                tool.Kill();
        }
        catch (Exception)
        {
            // This is a thread on which any exception would end the game.
        }
    }

    static ProcessStartInfo Describe(string title, string text)
    {
        ProcessStartInfo start =
            OperatingSystem.IsWindows() ? new(PowerShell, ["-NoProfile", "-NonInteractive", "-Command", PowerShellScript])
            : OperatingSystem.IsMacOS() ? new("/usr/bin/osascript", ["-e", AppleScript, "--", title, text])
            : new("notify-send", ["--", title, text]);
        start.Environment["NOTIFICATION_TITLE"] = title; // for PowerShell
        start.Environment["NOTIFICATION_TEXT"] = text;
        start.CreateNoWindow = true;
        // The game's own terminal is not for the tool's complaints.
        start.RedirectStandardInput = start.RedirectStandardOutput = start.RedirectStandardError = true;
        return start;
    }
}
