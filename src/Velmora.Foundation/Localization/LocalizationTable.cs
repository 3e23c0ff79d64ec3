namespace Velmora.Localization;

/// <summary>One page of texts in one language. The table of the language "KEY" holds the page's keys; each text has the same index as its key there.</summary>
public sealed class LocalizationTable(string page, string lang)
{
    /// <summary>The page's name.</summary>
    public string Page { get; } = page;

    /// <summary>The code of the language.</summary>
    public string Lang { get; } = lang;

    /// <summary>The texts. A missing one is empty.</summary>
    public List<string> Values { get; } = [];
}
