namespace Velmora.DirtyDataEditor;

/// <summary>Nothing in this game uses it. Where an import finds the sheets that the tables and texts are written in, and where it puts them.
/// The tool that can import sets the callbacks.</summary>
public sealed class DirtyDataEditorSettings
{
    const string DefaultSheet = "default";

    /// <summary>The settings of this project, if it imports anything.</summary>
    public static DirtyDataEditorSettings? Instance { get; set; }

    /// <summary>Imports the tables.</summary>
    public static Action<DirtyDataEditorSettings>? ImportConfigsCallback { get; set; }

    /// <summary>Imports the texts.</summary>
    public static Action<DirtyDataEditorSettings>? ImportLocalizationCallback { get; set; }

    /// <summary>The documents with the texts.</summary>
    public SheetId[] LocalizationGoogleSheetIds { get; set; } = [];

    /// <summary>The documents with the tables, as the project has agreed on them.</summary>
    public SheetId[] DefaultGoogleSheetIds { get; set; } = [];

    /// <summary>The documents that are imported, by the folder of their tables.</summary>
    public SheetData[] Sheets { get; set; } = [];

    /// <summary>The folder for the tables.</summary>
    public string OutputConfigsPath { get; set => field = FixPath(value); } = "";

    /// <summary>The folder for the texts.</summary>
    public string OutputLocalizationPath { get; set => field = FixPath(value); } = "";

    /// <summary>The folder with the key to the documents.</summary>
    public string CredentialsPath { get; set => field = FixPath(value); } = "";

    /// <summary>The folder for what an import keeps for the next one.</summary>
    public string WorkPath { get; set => field = FixPath(value); } = "";

    /// <summary>Imports the tables, if there is a callback for that.</summary>
    public void ImportConfigsFromGoogleSheets() => ImportConfigsCallback?.Invoke(this);

    /// <summary>Imports the texts, if there is a callback for that.</summary>
    public void ImportLocalizationFromGoogleSheets() => ImportLocalizationCallback?.Invoke(this);

    /// <summary>Whether other documents than the agreed ones would be imported.</summary>
    public bool CanRevertToDefault() => Sheets.Any(sheet => sheet.Name == DefaultSheet && !sheet.GoogleSheetIds.SequenceEqual(DefaultIds()));

    /// <summary>Goes back to the agreed documents.</summary>
    public void RevertToDefault()
    {
        foreach (var sheet in Sheets.Where(sheet => sheet.Name == DefaultSheet))
            sheet.GoogleSheetIds = [.. DefaultIds()];
    }

    IEnumerable<string> DefaultIds() => DefaultGoogleSheetIds.Select(sheet => sheet.GoogleSheetId);

    static string FixPath(string path) => path.EndsWith('/') ? path[..^1] : path;

    /// <summary>A document, with a note on what it holds.</summary>
    public sealed record SheetId(string Description, string GoogleSheetId);

    /// <summary>The documents whose tables go into one folder.</summary>
    public sealed class SheetData(string name, params string[] googleSheetIds)
    {
        /// <summary>The folder.</summary>
        public string Name => name;

        /// <summary>The documents.</summary>
        public string[] GoogleSheetIds { get; set; } = googleSheetIds;
    }
}
