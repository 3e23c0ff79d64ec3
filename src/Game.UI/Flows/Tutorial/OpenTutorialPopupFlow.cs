/*
 * Pushes a tutorial popup without a transition, and returns the navigator's task so that a lesson
 * can wait for it.
 */
namespace Game.UI.Flows.Tutorial;

/// <summary>Ends when the player has closed it.</summary>
public readonly record struct OpenTutorialPopupFlow(string MessageKey) : IFlow;

sealed class OpenTutorialPopupFlowRunner : IFlowRunner<OpenTutorialPopupFlow>
{
    public Task Execute(FlowContext context, OpenTutorialPopupFlow flow) => context.RootNavigator.PushTutorialPopup(flow.MessageKey, withTransition: false);
}
