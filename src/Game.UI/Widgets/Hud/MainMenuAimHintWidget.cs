using Engine.Reactive;
using Engine.Widgets;
using Game.Domain.Heroes;
using Game.Domain.Tutorials;
using Game.UI.Views.Hud;
using Velmora;

namespace Game.UI.Widgets.Hud;

/// Shows a newcomer without a word how to shoot: press, hold and move the mouse.
public sealed class MainMenuAimHintWidget : StatefulWidget;

sealed class MainMenuAimHintState : ViewState<MainMenuAimHintWidget>, IMainMenuAimHintState
{
    readonly Atom<bool> hasFired = new(false);

    [Inject] readonly HeroesModel heroes = null!;
    [Inject] readonly TutorialsModel tutorials = null!;

    (HeroModel? Hero, int Ammo) lastMagazine;

    public override WidgetViewReference View => UiConstants.Views.MainMenu.AimHint;

    public bool Show => !hasFired.Value && tutorials.ShootingTip is { IsActive: true, IsActiveLocationCompleted: false };

    protected override void InitState() => Reaction.Run(StateLifetime, WatchMagazine);

    // A mere click does not get the hero out of cover, so only a shot proves that the player has understood.
    void WatchMagazine()
    {
        if (!Show || heroes.Selected is not { } hero)
            return;
        var isEmptier = hero == lastMagazine.Hero && hero.CurrentAmmo < lastMagazine.Ammo;
        lastMagazine = (hero, hero.CurrentAmmo);
        using var _ = Untracked.Scope();
        hasFired.Value = isEmptier;
    }
}
