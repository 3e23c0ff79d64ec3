/*
 * Shows the view of the loading screen and hands it no data of its own.
 */
using Game.UI.Views.Screens;

namespace Game.UI.Widgets.Screens;

public sealed class LoadingScreenWidget : StatefulWidget;

sealed class LoadingScreenState : ViewState<LoadingScreenWidget>, ILoadingScreenState
{
    public override WidgetViewReference View => UiConstants.Views.LoadingScreen;
}
