using Engine.Widgets.Routes;
using Game.Domain.Heroes;
using Game.Domain.MainMenu;
using Game.UI.Views.Hud;
using Game.UI.Widgets.Overlays;
using Game.UI.Widgets.Tutorials;

namespace Game.UI.Widgets.Hud;

/// <summary>All that lies over a battle.</summary>
public sealed class MainMenuContainerWidget : StatefulWidget;

sealed class MainMenuContainerState : ViewState<MainMenuContainerWidget>, IMainMenuContainerState, IBackTarget
{
    [Inject] readonly MainMenuStateModel mainMenu;
    [Inject] readonly HeroesModel heroes;

    public MainMenuContainerState()
    {
        DynamicWorld = CreateChild(() => new MainMenuDynamicWorldWidget());
        DynamicScreen = CreateChild(() => new MainMenuDynamicScreenWidget());
        Team = CreateChild(() => new MainMenuTeamPanelWidget());
        TeamAbilities = CreateChild(() => new MainMenuTeamAbilitiesPanelWidget());
        Pause = CreateChild(() => new MainMenuPauseButtonWidget());
        RaidbossStatus = CreateChild(() => new MainMenuRaidBossWidget());
        Progression = CreateChild(() => new MainMenuProgressionWrapperWidget());
        AutoAim = CreateChild(() => new MainMenuAutoAimButtonWidget());
        Cast = CreateChild(() => new MainMenuAutoCastWidget());
        ToggleAim = CreateChild(() => new MainMenuToggleAimButtonWidget());
        TouchZone = CreateChild(() => new TouchZoneWidget());
        Reload = CreateChild(() => new MainMenuReloadBarWidget());
        TutorialShootingTip = CreateChild(() => new TutorialShootingTipWidget());
        Wounds = CreateChild(BuildWounds);
    }

    public override WidgetViewReference View => UiConstants.Views.MainMenu.Screen;

    public IState DynamicWorld { get; }

    public IState DynamicScreen { get; }

    public IState Team { get; }

    public IState TeamAbilities { get; }

    public IState RaidbossStatus { get; }

    public IState Progression { get; }

    public IState Pause { get; }

    public IState AutoAim { get; }

    public IState Cast { get; }

    public IState ToggleAim { get; }

    public IState TouchZone { get; }

    public IState Reload { get; }

    public IState TutorialShootingTip { get; }

    public IState Wounds { get; }

    public bool IsHidden => !mainMenu.HudIsVisible;

    // The fight would go on behind the question whether to quit.
    public bool HandleBack()
    {
        mainMenu.RequestPause();
        return true;
    }

    // The result comes while the street is still seen, so it is made before the battle begins.
    protected override void InitState() => Context.App.Views.Prepare(UiConstants.Views.Gameplay.MissionEnd, 1, static _ => { });

    // Each hero has a state of its own there, or changing to a weaker one would feel like a hit.
    MainMenuWoundsWidget? BuildWounds() => heroes.Selected is { } hero ? new MainMenuWoundsWidget(hero) { Key = Key.Of(hero) } : null;
}
