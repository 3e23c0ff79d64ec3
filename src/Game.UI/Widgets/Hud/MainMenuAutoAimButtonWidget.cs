/*
 * Ties the shared auto button to the auto-aim property and the auto-shoot tutorial, and adds a
 * notice to each switch.
 */
using Game.Domain.Tutorials;
using Game.ECS.Events;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.UI.Widgets.Hud;

public sealed class MainMenuAutoAimButtonWidget : StatefulWidget;

sealed class MainMenuAutoAimButtonState() : MainMenuAutoButtonState<MainMenuAutoAimButtonWidget>(GameProperties.Booleans.PlayerAutoAim)
{
    public override WidgetViewReference View => UiConstants.Views.MainMenu.AutoAimBtn;

    protected override TutorialModel Tutorial => tutorials.AutoShoot;

    public override void Toggle()
    {
        // The base call has to come first: Enabled is read after it, and the text is to name the
        // new setting.
        base.Toggle();
        var text = Enabled ? AUTO_SHOOT_ON : AUTO_SHOOT_OFF;
        world.Events<AlertNotificationEvent>().NextFrame(new AlertNotificationEvent(AlertTypes.GENERIC, text, WithMove: true));
    }
}
