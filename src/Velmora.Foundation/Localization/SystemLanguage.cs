using System.Runtime.InteropServices;

namespace Velmora.Localization;

/// The language in which the player uses this machine. .NET can't tell: the game runs with invariant cultures.
static class SystemLanguage
{
    const int LongestName = 85;

    /// A name such as "de-AT" or "ko_KR.UTF-8", or nothing.
    public static string Name =>
        new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable).FirstOrDefault(name => !string.IsNullOrEmpty(name))
        ?? (OperatingSystem.IsWindows() ? AskWindows() : "");

    static string AskWindows()
    {
        var name = new char[LongestName];
        var length = GetUserDefaultLocaleName(name, name.Length);
        return new string(name, 0, Math.Max(length - 1, 0)); // the length counts the closing zero
    }

    [DllImport("kernel32.dll", CharSet = CharSet.Unicode)]
    static extern int GetUserDefaultLocaleName([Out] char[] name, int length);
}
