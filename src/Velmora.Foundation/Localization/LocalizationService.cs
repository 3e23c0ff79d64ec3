using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Engine.Hosting;
using Engine.Reactive;
using Engine.ViewBinding;
using Velmora.Collections;

namespace Velmora.Localization;

/// <summary>Every text that the player reads, by key, in the language that the player chose.</summary>
public static class LocalizationService
{
    /// <summary>A language for debugging that shows every key as itself.</summary>
    public const string KeyLanguage = "KEY";

    const string English = "EN";
    const string Preference = "Velmora.Lang";

    // 1.5 and $4.99
    static readonly NumberFormatInfo WithPoint = new() { CurrencySymbol = "$" };

    // 1,5 and 4,99 $
    static readonly NumberFormatInfo WithComma = new()
    {
        NumberDecimalSeparator = ",",
        NumberGroupSeparator = "\u00A0",
        CurrencyDecimalSeparator = ",",
        CurrencyGroupSeparator = "\u00A0",
        CurrencySymbol = "\u00A0$",
        CurrencyPositivePattern = 1, // the number comes first
    };

    static readonly Atom<string> SelectedLangAtom = new("");
    static readonly Dictionary<string, LocalizationTable[]> Tables = []; // by language, one table for each page
    static readonly Dictionary<string, LocalizationTextLink> Search = [];
    static readonly Dictionary<string, string> Replacements = [];
    static Preferences? preferences;

    /// <summary>The languages in which texts are written.</summary>
    public static IReadOnlyList<string> LanguageCodes { get; } = [English, "DE", "ES", "FR", "JA", "KO", "RU"];

    /// <summary>The languages that the player can choose.</summary>
    public static IReadOnlyList<string> Languages { get; private set; } = [];

    /// <summary>The chosen language. Every shown text follows it, and the next start remembers it.</summary>
    public static string SelectedLang
    {
        get => SelectedLangAtom.Value;
        set
        {
            SelectedLangAtom.Value = value;
            preferences?.SetText(Preference, value);
        }
    }

    /// <summary>The language in which texts are shown.</summary>
    public static string CurrentLanguage => SelectedLang;

    /// <summary>How numbers are written for people who read the chosen language, whatever their system does. Prices are in dollars.</summary>
    public static NumberFormatInfo Numbers => CurrentLanguage is "DE" or "ES" or "FR" or "RU" ? WithComma : WithPoint;

    /// <summary>Takes in all pages of texts and gives views their texts. The first start chooses the language of the machine.</summary>
    public static void Configure(IEnumerableCache<LocalizationPage> cache, Preferences preferences, bool offerKeyLanguage)
    {
        Clear();
        var written = cache.EnumeratePaths().SelectMany(path => cache.Get(path).Tables).ToLookup(table => table.Lang);
        foreach (var lang in LanguageCodes.Append(KeyLanguage))
            Tables[lang] = [.. written[lang]];
        foreach (var (page, keys) in Tables[KeyLanguage].Index())
            foreach (var (place, key) in keys.Values.Index())
                Search[key] = new LocalizationTextLink(page, place);

        Languages = offerKeyLanguage ? [.. LanguageCodes, KeyLanguage] : LanguageCodes;
        LocalizationService.preferences = preferences;
        SelectedLang = preferences.GetText(Preference, missing: GetDefaultSystemCode());
        ViewText.Localize = key => Localize(key.Written);
        ViewText.Numbers = () => Numbers;
    }

    /// <summary>Forgets all texts, when a game has ended.</summary>
    public static void Clear()
    {
        Tables.Clear();
        Search.Clear();
        Replacements.Clear();
        Languages = [];
        SelectedLangAtom.Value = "";
        preferences = null;
        ViewText.Localize = null;
        ViewText.Numbers = null;
    }

    /// <summary>The text of a key in the chosen language, else in English, else the key itself.</summary>
    public static string Localize(ReadOnlySpan<char> key)
    {
        if (TryLocalize(key, CurrentLanguage, out var text) || TryLocalize(key, English, out text))
            return text;
        Log.Error($"Localization key '{key}' not exists");
        return key.ToString();
    }

    /// <summary>Finds the text of a key in one language.</summary>
    public static bool TryLocalize(ReadOnlySpan<char> key, string lang, [NotNullWhen(true)] out string? text)
    {
        if (Replacements.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(key, out var newKey))
            key = newKey;
        text = null;
        if (Tables.TryGetValue(lang, out var pages) && Search.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(key, out var link))
            text = pages[link.TableIndex].Values[link.ValueIndex];
        return !string.IsNullOrEmpty(text);
    }

    /// <summary>Has the text of one key shown wherever another one is asked for.</summary>
    public static void AddKeyReplacement(string oldKey, string newKey)
    {
        if (Replacements.ContainsKey(oldKey))
            Log.Error($"Localization key replacement for {oldKey} already exist");
        Replacements[oldKey] = newKey;
    }

    /// <summary>The language code for a system's language such as "de-AT" or "ko_KR.UTF-8"; English when there are no texts in it.</summary>
    public static string GetCodeBySystemLanguage(string name)
    {
        var language = name.Split('-', '_', '.')[0];
        return LanguageCodes.FirstOrDefault(code => code.Equals(language, StringComparison.OrdinalIgnoreCase), English);
    }

    /// <summary>The language code for the language of this machine.</summary>
    public static string GetDefaultSystemCode() => GetCodeBySystemLanguage(SystemLanguage.Name);

    readonly record struct LocalizationTextLink(int TableIndex, int ValueIndex);
}
