using Game.Domain.Tutorials;

namespace Game.UI.Flows.Tutorial;

/// <summary>Runs the script of an active step, and completes the step unless the script fails.</summary>
public readonly record struct ShowTutorialFlow(string TutorialKey) : IFlow;

sealed class ShowTutorialFlowRunner(TutorialsModel tutorials, TutorialScripts scripts) : IFlowRunner<ShowTutorialFlow>
{
    public async Task Execute(FlowContext context, ShowTutorialFlow flow)
    {
        if (!tutorials.TryGet(flow.TutorialKey, out var step) || !step.IsActive)
            return;
        await scripts.ActiveFlow(context, step.Key);
        context.Execute(new CompleteTutorialCommand(step.Key));
    }
}
