/*
 * Checks that changed sheet ids can be set back to the defaults and that import requests reach
 * whoever registered for them. The settings object is new for each test, but the import callbacks
 * are static, so the test that sets them clears them again before its assertion.
 */
using Velmora.DirtyDataEditor;
using static Velmora.DirtyDataEditor.DirtyDataEditorSettings;

namespace Velmora.Foundation.Tests.DirtyDataEditor;

public class DirtyDataEditorSettingsTests
{
    readonly DirtyDataEditorSettings settings = new()
    {
        DefaultGoogleSheetIds = [new SheetId("Heroes", "a"), new SheetId("Prices", "b")],
        Sheets = [new SheetData("default", "a", "b"), new SheetData("event", "c")],
        OutputConfigsPath = "content/Configs/",
    };

    [Fact]
    public void A_trial_with_other_documents_can_be_taken_back()
    {
        Assert.False(settings.CanRevertToDefault());
        // The same ids in another order already count as a change.
        settings.Sheets[0].GoogleSheetIds = ["b", "a"];
        Assert.True(settings.CanRevertToDefault());

        settings.RevertToDefault();
        Assert.Equal(["a", "b", "c"], settings.Sheets.SelectMany(sheet => sheet.GoogleSheetIds));
        Assert.False(settings.CanRevertToDefault());
    }

    [Fact]
    public void Whoever_can_import_is_asked_to()
    {
        var imported = new List<string>();
        // Without a callback the request does nothing, which is why the list holds only two
        // entries at the end.
        settings.ImportConfigsFromGoogleSheets();
        ImportConfigsCallback = asked => imported.Add("tables to " + asked.OutputConfigsPath);
        ImportLocalizationCallback = _ => imported.Add("texts");
        settings.ImportConfigsFromGoogleSheets();
        settings.ImportLocalizationFromGoogleSheets();
        (ImportConfigsCallback, ImportLocalizationCallback) = (null, null);
        // The configured path ends with a slash, and the callback sees it without one.
        Assert.Equal(["tables to content/Configs", "texts"], imported);
    }
}
