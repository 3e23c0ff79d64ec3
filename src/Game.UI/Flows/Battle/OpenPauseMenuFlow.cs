using Game.Domain.Gameplay;
using Velmora;

namespace Game.UI.Flows.Battle;

/// Stops the battle. Closing the menu lets it go on.
public readonly record struct OpenPauseMenuFlow : IFlow;

sealed class OpenPauseMenuFlowRunner : IFlowRunner<OpenPauseMenuFlow>
{
    public Task Execute(FlowContext context, OpenPauseMenuFlow flow)
    {
        context.Execute(new PauseCommand());
        return context.RootNavigator.PushPauseMenu();
    }
}
