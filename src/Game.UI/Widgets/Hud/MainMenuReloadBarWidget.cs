/*
 * Follows whichever hero is selected, so a change of hero changes the bar too.
 */
using Game.Domain.Heroes;
using Game.UI.Views.Hud;

namespace Game.UI.Widgets.Hud;

/// <summary>How far the played hero is with reloading.</summary>
public sealed class MainMenuReloadBarWidget : StatefulWidget;

sealed class MainMenuReloadBarState : ViewState<MainMenuReloadBarWidget>, IMainMenuReloadBarState
{
    [Inject] readonly HeroesModel heroes;

    public override WidgetViewReference View => UiConstants.Views.MainMenu.ReloadBar;

    /// <summary>
    /// With no hero selected the pattern doesn't match, so the bar is inactive and its progress is
    /// 0.
    /// </summary>
    public bool IsActive => heroes.Selected is { IsDead: false, IsReloading: true };

    public float Progress => heroes.Selected?.ReloadProgress ?? 0;
}
