using Engine.Hosting;
using Engine.Reactive;
using Game.Domain.Tutorials;
using Game.ECS.Systems.Input;
using Game.UI.Views.Hud;

namespace Game.UI.Widgets.Hud;

/// Shows a newcomer without a word how to shoot: press, hold and move the mouse.
public sealed class MainMenuAimHintWidget : StatefulWidget;

sealed class MainMenuAimHintState : ViewState<MainMenuAimHintWidget>, IMainMenuAimHintState
{
    // A mere click does not get the hero out of cover. Whoever only clicks sees the hint again.
    const float LeastHoldSeconds = 0.5f;

    [Inject] readonly TouchInputSystem touch;
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly GameHost host;

    readonly Atom<bool> hasHeld = new(false);
    double? pressTime;

    public override WidgetViewReference View => UiConstants.Views.MainMenu.AimHint;

    public bool Show => !hasHeld.Value && !touch.IsHolding && tutorials.ShootingTip.IsPending;

    protected override void InitState() => Reaction.OnChange(StateLifetime, () => touch.IsHolding, TimePress);

    void TimePress(bool isHolding)
    {
        if (isHolding)
            pressTime = host.Clock.UnscaledTime;
        else if (host.Clock.UnscaledTime - pressTime >= LeastHoldSeconds)
            hasHeld.Value = true;
    }
}
