/*
 * Holds the team menu's address; HeroTeamItem is declared in Heroes.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class Teams
        {
            public static readonly WidgetViewReference TeamMenu = Make("ui/Teams/Team Menu");
        }
    }
}
