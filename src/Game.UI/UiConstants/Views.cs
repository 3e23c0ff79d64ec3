/*
 * Declares the views that belong to no single screen family, such as overlays, popups, buttons,
 * toggles and scroll grids, and the Make method on which the nested classes rely. Each nested
 * class adds a family in its own partial declaration and calls Make by its bare name, since a
 * nested type sees the static members of the type around it. Static fields run their initialisers
 * once, so readers get the stored reference and not a new one.
 */
namespace Game.UI;

/// <summary>The addresses of all views, by screen family.</summary>
public static partial class UiConstants
{
    [WidgetViewReferenceContainer]
    public static partial class Views
    {
        public static readonly WidgetViewReference BlackOverlay = Make("ui/Black Overlay View");
        public static readonly WidgetViewReference BlueOverlay = Make("ui/Blue Overlay View");
        public static readonly WidgetViewReference TransparentOverlay = Make("ui/Transparent Overlay View");
        public static readonly WidgetViewReference LoadingScreen = Make("ui/Loading Screen");
        public static readonly WidgetViewReference FrameRate = Make("ui/Frame Rate");
        public static readonly WidgetViewReference Popup = Make("ui/Popup");
        public static readonly WidgetViewReference PopupTabHeader = Make("ui/Popup Tab Header");
        /// <summary>
        /// The address says "Button Header" where the field says "TabHeader", so it does not simply
        /// add "Compact" to the address above.
        /// </summary>
        public static readonly WidgetViewReference PopupTabHeaderCompact = Make("ui/Popup Button Header Compact");
        public static readonly WidgetViewReference Screen = Make("ui/Screen View");
        public static readonly WidgetViewReference Button = Make("ui/Button");
        /// <summary>
        /// The address ties this button to popups, "Popup Back Button", which the field name does
        /// not show.
        /// </summary>
        public static readonly WidgetViewReference BackBtn = Make("ui/Popup Back Button");
        public static readonly WidgetViewReference CostButton = Make("ui/Cost Button");
        public static readonly WidgetViewReference Toggle = Make("ui/Toggle");
        public static readonly WidgetViewReference WideToggle = Make("ui/Wide Toggle");
        public static readonly WidgetViewReference Grouping = Make("ui/Grouping");
        public static readonly WidgetViewReference SettingGrouping = Make("ui/Setting Grouping");
        public static readonly WidgetViewReference PauseMenuGrouping = Make("ui/Pause Menu Grouping");
        public static readonly WidgetViewReference EmptyItem = Make("ui/Empty Item");
        /// <summary>
        /// Lies in the root folder and not in ui/Summons, with the words in another order than in
        /// the field.
        /// </summary>
        public static readonly WidgetViewReference EmptySummonWishListItem = Make("ui/Summon Wish List Empty Item");
        public static readonly WidgetViewReference Policy = Make("ui/Policy");
        public static readonly WidgetViewReference Tutorial = Make("ui/Tutorial");
        /// <summary>
        /// The address shortens the colour to its first letter, B for black and W for white.
        /// </summary>
        public static readonly WidgetViewReference HorizontalScrollGridFlowScrollbarBlack = Make("ui/Horizontal Scroll Grid Flow Scrollbar B");
        public static readonly WidgetViewReference HorizontalScrollGridFlowScrollbarWhite = Make("ui/Horizontal Scroll Grid Flow Scrollbar W");
        public static readonly WidgetViewReference VerticalScrollGridFlowScrollbarWhite = Make("ui/Vertical Scroll Grid Flow Scrollbar W");
        public static readonly WidgetViewReference VerticalScrollGridFlowScrollbarBlack = Make("ui/Vertical Scroll Grid Flow Scrollbar B");

        /// <summary>
        /// Wraps the path as it stands, with no check and no cache: a misspelt path compiles and
        /// passes through here unnoticed, and two calls with "ui/Popup" build two references.
        /// </summary>
        public static WidgetViewReference Make(string path) => new(path);
    }
}
