using Game.Domain.Gameplay;
using Game.Domain.MainMenu;

namespace Game.UI.Flows.Battle;

/// <summary>Stops the battle. Closing the menu lets it go on.</summary>
public readonly record struct OpenPauseMenuFlow : IFlow;

sealed class OpenPauseMenuFlowRunner(MainMenuStateModel mainMenu) : IFlowRunner<OpenPauseMenuFlow>
{
    public Task Execute(FlowContext context, OpenPauseMenuFlow flow)
    {
        // The request may come when the battle is over. Then nothing would end the pause.
        if (!mainMenu.HudIsVisible)
            return Task.CompletedTask;

        context.Execute(new PauseCommand());
        return context.RootNavigator.PushPauseMenu();
    }
}
