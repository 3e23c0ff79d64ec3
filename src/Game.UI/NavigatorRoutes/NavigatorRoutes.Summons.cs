using Engine.Widgets.Routes;
using Game.UI.Widgets.Screens;
using Game.UI.Widgets.Summons;

namespace Game.UI;

public static partial class NavigatorRoutes
{
    public static Task PushSummonWishListMenu(this NavigatorState navigator, string summonKey) =>
        PushScreen(navigator, "summon_wish_list", close => new ScreenWidget { Content = new SummonWishListMenuWidget(summonKey) { OnClose = close }, CloseBtnVisible = false });
}
