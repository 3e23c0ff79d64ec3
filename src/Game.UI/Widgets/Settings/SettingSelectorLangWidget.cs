using Game.UI.Views.Settings;
using Velmora.Localization;

namespace Game.UI.Widgets.Settings;

/// <summary>Leads through the languages in a circle.</summary>
public sealed class SettingSelectorLangWidget : StatefulWidget;

sealed class SettingSelectorLangState : ViewState<SettingSelectorLangWidget>, ISettingSelectorViewState
{
    public override WidgetViewReference View => UiConstants.Views.Settings.LanguageSelectorView;

    public string SettingKey => CoreConstants.SettingKeys.LANGUAGE;

    public string SettingValue => LocalizationService.SelectedLang;

    public void Next() => Step(1);

    public void Previous() => Step(-1);

    // A language that is no longer offered leads to the first one, or back to the last.
    static void Step(int way)
    {
        string[] languages = [.. LocalizationService.Languages];
        var index = Array.IndexOf(languages, LocalizationService.SelectedLang) + way;
        LocalizationService.SelectedLang = languages[index < 0 ? ^1 : index % languages.Length];
    }
}
