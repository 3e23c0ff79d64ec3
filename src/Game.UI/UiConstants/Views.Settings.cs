/*
 * Holds the language selector's address, where "Setting" is singular though the folder is plural.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Settings
        {
            public static readonly WidgetViewReference LanguageSelectorView = Make("ui/Settings/Setting Language Selector View");
        }
    }
}
