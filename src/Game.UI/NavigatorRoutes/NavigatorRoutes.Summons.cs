/*
 * Opens the summon pages: wish list, intro, drop chances and the drops themselves. The intro and
 * the drops return PopTask, so a sequence can wait until the player has closed them, while the
 * other two return PushTask. The drops call Push directly to get a transparent overlay with a fade
 * of 0.2 seconds each way.
 */
using Engine.Widgets.Routes;
using Game.Domain.Summons;
using Game.UI.Routes;
using Game.UI.Widgets.Popups;
using Game.UI.Widgets.Screens;
using Game.UI.Widgets.Summons;

namespace Game.UI;

public static partial class NavigatorRoutes
{
    /// <summary>
    /// The frame's close button is hidden and the frame gets no OnClose; the content holds the
    /// close action instead and must call it to leave the screen.
    /// </summary>
    public static Task PushSummonWishListMenu(this NavigatorState navigator, string summonKey) =>
        PushScreen(navigator, "summon_wish_list", close => new ScreenWidget { Content = new SummonWishListMenuWidget(summonKey) { OnClose = close }, CloseBtnVisible = false });

    /// <summary>Ends when the player has closed it.</summary>
    public static Task PushSummonIntro(this NavigatorState navigator) =>
        PushPopup(navigator, "campaign_chapter_intro", static close => new SummonIntroWidget { OnClose = close }).PopTask;

    public static Task PushSummonDropChancesMenu(this NavigatorState navigator) =>
        PushPopup(navigator, "summon_drop_chances_menu", static close => new PopupWidget("SUMMON_DROP_CHANCES")
        {
            Content = new SummonDropChancesMenuWidget(),
            OnClose = close,
        }).PushTask;

    /// <summary>Ends when the player has closed it.</summary>
    public static Task PushSummonDropMenuScreen(this NavigatorState navigator, IReadOnlyList<SummonDropInfo> drops) =>
        Push(navigator, close => new SummonDropMenuWidget(drops) { OnClose = close },
            static page => new FadeOverlayRoute(UiConstants.Views.TransparentOverlay, new RouteSettings("drop_opening_menu", ModalType.Popup), page, 0.2f, 0.2f)).PopTask;
}
