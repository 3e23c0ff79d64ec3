/*
 * Pushes the settings menu on the root navigator and returns its task.
 */
namespace Game.UI.Flows.Screens;

public readonly record struct OpenSettingsMenuFlow : IFlow;

sealed class OpenSettingsMenuFlowRunner : IFlowRunner<OpenSettingsMenuFlow>
{
    public Task Execute(FlowContext context, OpenSettingsMenuFlow flow) => context.RootNavigator.PushSettingsMenu();
}
