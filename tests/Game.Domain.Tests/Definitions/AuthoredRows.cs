using Engine.Assets;

namespace Game.Domain.Tests.Definitions;

/// <summary>Checks rows of the game's own tables and names each that is at fault, with its file and line.</summary>
static class AuthoredRows
{
    /// <summary>All lines with texts and their keys.</summary>
    public static readonly HashSet<string> Texts = [.. Directory.GetFiles(Path.Combine(AssetStore.FindContent(), "Localizations")).SelectMany(File.ReadLines)];

    /// <summary>Makes assertions about one row after the other.</summary>
    public static void CheckAll<T>(string table, IEnumerable<T> rows, Action<T> check) =>
        Faults.AssertNone(from row in rows.ToList() let fault = Record.Exception(() => check(row)) where fault != null select $"{Describe(table, KeyOf(row))}: {fault.Message}");

    /// <summary>Looks for the texts that the game will show for each row.</summary>
    public static void CheckTexts<T>(string table, IEnumerable<T> rows, Func<T, string[]> findTexts) =>
        Faults.AssertNone(from row in rows from text in findTexts(row).Except(Texts) select $"{Describe(table, KeyOf(row))}: there is no text '{text}' in content/Localizations");

    /// <summary>A row with its place, to begin the sentence about its fault.</summary>
    public static string Describe(string table, string key) => $"{Faults.PlaceOf($"Configs/main/{table}", $"key: \"{key}\"")}: '{key}'";

    static string KeyOf<T>(T row) => (string)typeof(T).GetField("key")!.GetValue(row)!;
}
