using System.Text.RegularExpressions;
using Engine.Assets;
using Engine.Hosting;

namespace Velmora.Localization;

/// <summary>An authored page of texts, with all languages under each key.</summary>
/// <remarks>
/// A key has a line of its own. Below it stand its texts, such as "EN: Play"; languages that share a text can share its line: "EN DE: Boss".
/// Lines that begin with "#" are comments. A fault is logged, and the rest of the page is read all the same.
/// </remarks>
public sealed partial class LocalizationPage
{
    readonly AssetFile file;
    readonly LocalizationTable keys;
    readonly LocalizationTable[] texts;
    int line;
    int keyLine;

    /// <summary>Reads a page.</summary>
    public LocalizationPage(AssetFile file)
    {
        this.file = file;
        var name = Path.GetFileName(file.Address);
        keys = new LocalizationTable(name, LocalizationService.KeyLanguage);
        texts = [.. LocalizationService.LanguageCodes.Select(lang => new LocalizationTable(name, lang))];
        foreach (var row in new TextAsset(file.ReadBytes()).Text.Split('\n'))
        {
            line++;
            Read(row.Trim());
        }
        CheckLastKey();
    }

    /// <summary>The page in each language; the table of the keys is the last.</summary>
    public IEnumerable<LocalizationTable> Tables => [.. texts, keys];

    // Variables and icons.
    [GeneratedRegex(@"(?:\{|\[i:)(\w+)")]
    static partial Regex Insertion { get; }

    void Read(string row)
    {
        if (row.Length == 0 || row[0] == '#')
            return;
        if (row.Split(':', 2) is [var languages, var text])
            foreach (var lang in languages.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                AddText(lang, text.Trim());
        else if (row.Contains(' '))
            LogFault(line, $"'{row}' is neither a key nor a text; a text begins with its language, as in 'EN: Play'");
        else
            AddKey(row);
    }

    void AddKey(string key)
    {
        CheckLastKey();
        if (keys.Values.Contains(key))
            LogFault(line, $"'{key}' has texts further up already; the ones here count");
        keyLine = line;
        keys.Values.Add(key);
        foreach (var table in texts)
            table.Values.Add("");
    }

    void AddText(string lang, string text)
    {
        if (Array.Find(texts, table => table.Lang == lang) is not { } table)
            LogFault(line, $"'{lang}' is no language; there are {string.Join(", ", LocalizationService.LanguageCodes)}");
        else if (keys.Values.Count == 0)
            LogFault(line, $"'{text}' has no key above it");
        else if (table.Values[^1].Length > 0)
            LogFault(line, $"'{keys.Values[^1]}' has two texts in {lang}");
        else
            table.Values[^1] = text;
    }

    void CheckLastKey()
    {
        if (keys.Values.Count == 0)
            return;
        var missing = texts.Where(table => table.Values[^1].Length == 0).ToArray();
        if (missing.Length > 0)
            LogFault(keyLine, $"'{keys.Values[^1]}' has no text in {string.Join(", ", missing.Select(table => table.Lang))}");

        var expected = Insertions(texts[0]);
        foreach (var table in texts.Except(missing))
            if (Insertions(table) is var names && names != expected)
                LogFault(keyLine, $"'{keys.Values[^1]}' shows {expected} in {texts[0].Lang}, but {names} in {table.Lang}");
    }

    static string Insertions(LocalizationTable table)
    {
        var names = string.Join(", ", Insertion.Matches(table.Values[^1]).Select(match => match.Groups[1].Value).Distinct().Order(StringComparer.Ordinal));
        return names.Length > 0 ? names : "no variables";
    }

    void LogFault(int at, string message) => Log.Error($"{file.Place}({at}): {message}");
}
