/*
 * Sends a completing command for each tutorial step that allows it. CanBeCompleted is read just
 * before each command, so completing one step can affect those after it.
 */
using Game.Domain.Tutorials;

namespace Game.UI.Flows.Tutorial;

/// <summary>Completes the steps whose lesson the player no longer needs.</summary>
public readonly record struct AutoCompleteTutorialsFlow : IFlow;

sealed class CompleteTutorialsFlowRunner(TutorialsModel tutorials) : IFlowRunner<AutoCompleteTutorialsFlow>
{
    public Task Execute(FlowContext context, AutoCompleteTutorialsFlow flow)
    {
        foreach (var step in tutorials.Values)
            if (step.CanBeCompleted)
                context.Execute(new CompleteTutorialCommand(step.Key));
        return Task.CompletedTask;
    }
}
