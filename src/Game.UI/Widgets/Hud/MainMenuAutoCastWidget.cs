/*
 * Ties the shared auto button to the auto-cast property and its tutorial; visibility and switching
 * come from the base state unchanged.
 */
using Game.Domain.Tutorials;

namespace Game.UI.Widgets.Hud;

public sealed class MainMenuAutoCastWidget : StatefulWidget;

sealed class MainMenuAutoCastState() : MainMenuAutoButtonState<MainMenuAutoCastWidget>(GameProperties.Booleans.PlayerAutoCast)
{
    public override WidgetViewReference View => UiConstants.Views.MainMenu.AutoCastBtn;

    protected override TutorialModel Tutorial => tutorials.AutoCast;
}
