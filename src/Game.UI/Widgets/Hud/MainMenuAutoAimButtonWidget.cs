using Engine.Widgets;
using Game.Domain;
using Game.Domain.Tutorials;
using Game.ECS.Events;

namespace Game.UI.Widgets.Hud;

public sealed class MainMenuAutoAimButtonWidget : StatefulWidget;

sealed class MainMenuAutoAimButtonState() : MainMenuAutoButtonState<MainMenuAutoAimButtonWidget>(GameProperties.Booleans.PlayerAutoAim)
{
    public override WidgetViewReference View => UiConstants.Views.MainMenu.AutoAimBtn;

    protected override TutorialModel Tutorial => tutorials.AutoShoot;

    public override void Toggle()
    {
        base.Toggle();
        var text = Enabled ? "ALERT_NOTIFY_AutoShootOn" : "ALERT_NOTIFY_AutoShootOff";
        world.Events<AlertNotificationEvent>().NextFrame(new AlertNotificationEvent("Generic", text, WithMove: true));
    }
}
