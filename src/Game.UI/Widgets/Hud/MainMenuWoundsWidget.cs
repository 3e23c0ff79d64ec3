using Engine.Widgets.Routes;
using Game.Domain.Heroes;
using Game.UI.Views.Hud;
using Velmora.Numerics;

namespace Game.UI.Widgets.Hud;

/// <summary>Lets the player feel what the played hero takes: the edges of the screen flash at a hit, and throb when little health is left.</summary>
public sealed class MainMenuWoundsWidget(HeroModel hero) : StatefulWidget
{
    public HeroModel Hero => hero;
}

sealed class MainMenuWoundsState : ViewState<MainMenuWoundsWidget>, IMainMenuWoundsState
{
    const float DangerBelow = 0.3f;

    public override WidgetViewReference View => UiConstants.Views.MainMenu.Wounds;

    public BigDouble Health => Widget.Hero.CurrentHealth;

    public bool IsInDanger => !Widget.Hero.IsDead && Widget.Hero.HealthRatio < DangerBelow && !IsCovered;

    // The heart must not go on beating through a pause or the result.
    static bool IsCovered => App.Current.RootNavigatorKey.CurrentState?.TopmostRoute.Settings.ModalType == ModalType.Popup;
}
