using System.Runtime.InteropServices;

namespace Velmora.Localization;

/// <summary>The language in which the player uses this machine. .NET can't tell: the game runs with invariant cultures.</summary>
static class SystemLanguage
{
    const uint AsNames = 8;
    const int LongestList = 1000;

    /// <summary>A name such as "de-AT" or "ko_KR.UTF-8", or nothing.</summary>
    public static string Name =>
        new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable).FirstOrDefault(name => !string.IsNullOrEmpty(name))
        ?? (OperatingSystem.IsWindows() ? AskWindows() : "");

    // In which language menus are shown. How dates and numbers are written may be quite another.
    static string AskWindows()
    {
        var (names, length) = (new char[LongestList], LongestList);
        var isKnown = GetUserPreferredUILanguages(AsNames, out _, names, ref length);
        return isKnown ? new string(names, 0, Math.Max(Array.IndexOf(names, '\0'), 0)) : ""; // the first of several, each with a closing zero
    }

    [DllImport("kernel32.dll", CharSet = CharSet.Unicode)]
    static extern bool GetUserPreferredUILanguages(uint format, out uint count, [Out] char[] names, ref int length);
}
